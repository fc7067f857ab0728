/*
 * Turns a change of a ship's state or opened slots into one animation of its row. UpdateVisual
 * compares the ship with the last state and level it recorded and picks a Play method by the pair
 * of old and new state. Those methods go through Play, which sets IsManual so that the row leaves
 * its own refresh alone, runs a step in which the new look may be set, and gives the row back.
 * Init must run before UpdateVisual, since it supplies the row and the starting point for the
 * comparison.
 */
#include "features/harbor/ui/window/ship_animator_controller.h"

#include <utility>

#include "engine/animation/animator.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/tasks/wait.h"
#include "features/harbor/ui/window/cargo_animator_controller.h"
#include "features/harbor/ui/window/harbor_cargo_view_model.h"
#include "features/harbor/ui/window/harbor_order_panel_view_model.h"
#include "features/harbor/ui/window/harbor_ship_view_model.h"
#include "features/harbor/ui/window/harbor_view_model.h"

DEFINE_COMPONENT(game::ShipAnimatorController)

namespace game {

using namespace engine;

void ShipAnimatorController::Init(HarborShipViewModel& row) {
    _row = row;
    _lastState = row.ShipData->State;
    _lastLevel = CountOpenedSlots(row.ShipData->Cargo);
}

Task<> ShipAnimatorController::UpdateVisual() {
    _sending.Complete();  // a ship that is still leaving is gone at once
    // The delay counts once, as it is reset on reading. State and level are read after the wait,
    // so changes made meanwhile are included; if the window closes first, nothing is recorded and
    // the difference is still there for the next call.
    if (const float delay = std::exchange(_delay, 0); delay > 0) {
        const Ref<ShipAnimatorController> self = *this;
        const CancelToken token = _row->ParentPanel->Window().Token();
        const bool isStillOpen = co_await Seconds(delay).ReturnEarlyOn(token);
        if (!self || !isStillOpen) co_return;
    }
    const ShipState state = _row->ShipData->State;
    const int level = CountOpenedSlots(_row->ShipData->Cargo);
    if (state == _lastState && level == _lastLevel) co_return;
    const ShipState lastState = std::exchange(_lastState, state);
    const int lastLevel = std::exchange(_lastLevel, level);

    // The earlier animation is brought to its end before Play replaces it.
    _sequence.Complete();
    if (state == ShipState::Rewards) PlayArrive();
    if (state == ShipState::InProgress) PlaySend();
    if (state == ShipState::Loading && lastState == ShipState::Closed) PlayOpen();
    if (state == ShipState::Loading && lastState == ShipState::Rewards) PlaySwapState();
    // Same state but more slots: from Loading with 2 opened to Loading with 3, for example.
    if (state == ShipState::Loading && lastState == state && level > lastLevel) PlayUpgrade();
}

void ShipAnimatorController::Play(float delay, std::function<void()> step, float duration, bool locksWindow) {
    _row->IsManual = true;
    if (locksWindow) _row->ParentPanel->Window().IsLocked = true;
    auto end = [this, locksWindow] {
        _row->IsManual = false;
        HarborViewModel& window = _row->ParentPanel->Window();
        // A window that is closing keeps the lock set by OnBeforeClose.
        if (locksWindow && !window.IsClosing) window.IsLocked = false;
    };
    _sequence = Sequence().Wait(delay).Call(std::move(step)).Wait(duration).Call(end).BoundTo(*this);
}

void ShipAnimatorController::ForEachSlot(void (CargoAnimatorController::*play)()) {
    for (const auto& view : _row->CargoList) std::invoke(play, *view->CargoAnimator);
}

void ShipAnimatorController::ShowArrival() {
    _row->UpdateState();
    // The slots must exist before ForEachSlot can play their arrival.
    _row->SpawnCargo();
    _ship->Play("Arrive");
    _ship->Update(0);
    ForEachSlot(&CargoAnimatorController::PlayArrival);
}

void ShipAnimatorController::PlayOpen() {
    _new->SetTrigger("Open");
    Play(openDuration, [this] { ShowArrival(); }, arriveDuration, true);
}

void ShipAnimatorController::PlayArrive() {
    _away->SetTrigger("Hide");
    Play(arriveDelay, [this] { ShowArrival(); }, arriveDuration, false);
}

void ShipAnimatorController::PlaySend() {
    constexpr float kLastLook = 1;  // seconds in which the filled slots are still shown
    _ship->SetTrigger("Depart");
    ForEachSlot(&CargoAnimatorController::UpdateVisual);
    Play(kLastLook, [this] { ForEachSlot(&CargoAnimatorController::PlaySend); }, sendDelay, false);
    // Unlike the other steps, this one leaves the row's state alone until the end, so the slots
    // stay in view while they play. With a sendDelay of 2 the countdown replaces them after 1 + 2
    // = 3 seconds.
    _sequence.OnComplete([this] { _row->UpdateState(); });
    _sending = _sequence;
}

void ShipAnimatorController::PlayUpgrade() {
    _ship->SetTrigger("UpgradeOld");
    auto showNew = [this] {
        _row->UpdateState();
        _row->SpawnCargo();
        _ship->SetTrigger("UpgradeNew");
        for (const auto& view : _row->CargoList) {
            // Slots opened earlier are already in view; the arrival is for closed ones, such as
            // the preview that SpawnCargo may just have made.
            if (!view->CargoData().IsOpened) view->CargoAnimator->PlayArrival();
        }
    };
    Play(upgradeDelay, showNew, upgradeDuration, true);
}

void ShipAnimatorController::PlaySwapState() {
    ForEachSlot(&CargoAnimatorController::PlaySwap);
    // Rewards and Loading both count as IsReady, so no step is needed to switch the row; it is
    // merely held while the slots swap.
    Play(swapDuration, [] {}, 0, false);
}

}  // namespace game
