/*
 * Plays the animations of one cargo slot by comparing its data with a snapshot taken earlier.
 * UpdateVisual picks an animation from the difference and then takes a new snapshot, so a change
 * isn't played twice. While one face gives way to another, IsManual keeps the view from showing
 * new data until the timer in ChangeFace hands it back. Init comes first, as it sets the view that
 * the other methods read.
 */
#include "features/harbor/ui/window/cargo_animator_controller.h"

#include "engine/animation/animator.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "features/harbor/harbor_service.h"
#include "features/harbor/ui/window/harbor_cargo_view_model.h"
#include "features/harbor/ui/window/harbor_order_panel_view_model.h"
#include "features/harbor/ui/window/harbor_ship_view_model.h"
#include "features/harbor/ui/window/harbor_view_model.h"
#include "features/harbor/ui/window/harbor_window_services.h"
#include "save/config/world/transport_configs.h"
#include "save/wallet/i_wallet.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/widgets/tab_animator.h"

DEFINE_COMPONENT(game::CargoAnimatorController)

namespace game {

using namespace engine;

void CargoAnimatorController::Init(HarborCargoViewModel& view) {
    _view = view;
    Remember();
}

void CargoAnimatorController::Remember() {
    const HarborShipData& ship = *_view->ShipView->ShipData;
    _lastState = ship.State;
    _lastCount = _view->CargoData().Count;
    _wasOpened = _view->CargoData().IsOpened;
    const RewardEntry* reward = WaitingRewardOf(ship, _view->Index);
    // The id is copied, because the reward no longer waits on the ship when its flight is played.
    // An empty id means that none was waiting.
    _waitingRewardId = reward ? reward->ResourceID : "";
}

void CargoAnimatorController::UpdateVisual() {
    const HarborShipData& ship = *_view->ShipView->ShipData;
    const ShipCargoData& slot = _view->CargoData();
    // The data may have moved on before this runs: taking the last reward can turn Rewards into
    // Loading. Testing the old state as well still plays that last flight.
    auto isOrWas = [&](ShipState state) { return ship.State == state || _lastState == state; };
    if (isOrWas(ShipState::Rewards)) {
        if (!_waitingRewardId.empty() && !WaitingRewardOf(ship, _view->Index)) FlyCollectedReward();
    } else if (isOrWas(ShipState::Loading)) {
        if (slot.IsOpened && !_wasOpened) ChangeFace("Open", openDuration, "Spawn");
        // Plays only when a rise in the count completes the slot. One that was full already has
        // _lastCount equal to Count and stays still.
        if (slot.IsOpened && MissingCount(slot) == 0 && _lastCount < slot.Count) PlayLoaded();
        // Panel still holds what the last ShowData chose, since the view refreshes it after this
        // call.
        if (!slot.IsOpened && *_view->Panel == CargoState::Ready) _animator->SetTrigger("Ready");
    }
    Remember();
}

void CargoAnimatorController::FlyCollectedReward() {
    const Ref<TabAnimator> tab = _view->ShipView->ParentPanel->Window().InventoryTab;
    // Holds its own reference to the tab and tests it, because the tab may be gone when the flight
    // ends.
    auto open = [tab] {
        if (!tab) return;
        tab->Click();
        tab->PlayBounceAnimation();
    };
    // Only currencies fly: other rewards wait on the board.
    if (_services->Wallet.HasCurrency(_waitingRewardId))
        _services->Flights.SendReceivedReward(Owner(), tab->Owner(), _view->Index, _waitingRewardId, open);
    // After the last reward the ship asks for new cargo at once. The slot then stays empty until PlaySwap shows it.
    _view->Panel = CargoState::Received;
    // While other rewards still wait the state stays Rewards, so this is false and the view's own
    // refresh may run at once.
    _view->IsManual = _view->ShipView->ShipData->State == ShipState::Loading;
}

void CargoAnimatorController::PlayLoaded() {
    ChangeFace("Load", loadDuration, "Full");
    const HarborLoadRewardConfig* reward = _services->Harbor.GetLoadRewardConfig();
    if (!reward) return;
    for (const RewardEntry& entry : RewardEntryUtils::CreateList(reward->RewardIDs, reward->RewardCounts))
        _services->Flights.SendCurrencyFromUI(Owner(), entry.ResourceID, entry.Amount).Forget();
}

// Killing the pending change means its second trigger never fires. The names are kept as bare
// pointers until the delay ends, so pass string literals.
void CargoAnimatorController::ChangeFace(const char* leaving, float seconds, const char* coming) {
    _view->IsManual = true;
    _animator->SetTrigger(leaving);
    _change.Kill();
    _change = After(seconds, [this, coming] {
                  _view->IsManual = false;
                  _view->ShowData();
                  _animator->SetTrigger(coming);
              }).BoundTo(*this);
}

void CargoAnimatorController::PlayArrival() {
    _change.Kill();
    Remember();
    _view->IsManual = false;
    _view->ShowData();
    _animator->Play("Spawn");
    _animator->Update(0);
}

void CargoAnimatorController::PlaySend() { _animator->SetTrigger("Leave"); }

// Also ends the hold that FlyCollectedReward may have begun, as the timer in ChangeFace clears
// IsManual.
void CargoAnimatorController::PlaySwap() {
    Remember();  // the new cargo has been set already
    ChangeFace("Leave", swapDuration, "Spawn");
}

}  // namespace game
