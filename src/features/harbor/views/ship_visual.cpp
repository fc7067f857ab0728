/*
 * Moves a ship's picture between its mooring, the local origin, and a point movementDistance away.
 * SetData places it without a movement; SendShip and ReturnShip set the state of travel, and Sail
 * sets the final one on arrival. A new movement replaces the one under way and starts from where
 * the picture is.
 */
#include "features/harbor/views/ship_visual.h"

#include "engine/animation/animator.h"
#include "engine/motion/object_tweens.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"

DEFINE_COMPONENT(game::ShipVisual)

namespace game {

using namespace engine;

void ShipVisual::SetData(ShipPtr ship, int index) {
    ShipData = std::move(ship);
    Index = index;
    const bool isMoored = ShipData->State == ShipState::Loading;
    Owner().SetLocalPosition(_movementDirection * (isMoored ? 0 : movementDistance));
    SetState(isMoored ? ShipVisualState::Idle : ShipVisualState::Away);
}

void ShipVisual::SendShip() {
    SetState(ShipVisualState::Departing);
    Sail(_movementDirection * movementDistance, sendDuration, Ease::InSine, ShipVisualState::Away);
}

void ShipVisual::ReturnShip() {
    // A ship recalled early has less way back. With sendDuration 4, returnDuration 5 and 1 second
    // sailed, 3 are left out and the return takes 2. Read before SetState and Sail overwrite State
    // and _travelled.
    const float notSailed = State == ShipVisualState::Departing ? sendDuration - _travelled : 0;
    SetState(ShipVisualState::Arriving);
    Sail({}, std::max(returnDuration - notSailed, 0.0f), Ease::OutSine, ShipVisualState::Idle);
}

void ShipVisual::Sail(Vector3 to, float seconds, Ease ease, ShipVisualState stateThere) {
    _currentTween.Kill();
    _travelled = 0;
    _currentTween =
        Sequence()
            .Append(MoveLocalTo(Owner(), to, seconds).Ease(ease))
            .Join(Animate(0.0f, seconds, seconds, [this](float time) { _travelled = time; }).Ease(Ease::Linear))
            .Call([this, stateThere] { SetState(stateThere); })
            .BoundTo(*this);
}

void ShipVisual::SetState(ShipVisualState state) {
    // In the order of ShipVisualState, whose value is the index.
    constexpr const char* kTriggers[] = {"Idle", "Depart", "Arrive", "Away"};
    State = state;
    _cargo->SetActive(state == ShipVisualState::Departing);
    animator->SetTrigger(kTriggers[static_cast<int>(state)]);
}

}  // namespace game
