#include "features/air_ships/views/air_ship_animator.h"

#include <algorithm>

#include "engine/animation/animator.h"
#include "engine/motion/object_tweens.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/skeleton/skeleton.h"
#include "engine/space/collider.h"
#include "features/air_ships/views/flight_directions.h"
#include "ui/sounds/play_ui_sound.h"

DEFINE_COMPONENT(game::AirShipAnimator)

namespace game {

using namespace engine;

void AirShipAnimator::SetVisible(bool isVisible) { _skeleton->Owner().SetActive(isVisible); }

void AirShipAnimator::SetState(ShipState state, Vector3 anchor) {
    _anchor = anchor;
    const bool isBack = state == ShipState::Rewards;
    _state = isBack ? AirShipVisualState::Idle : AirShipVisualState::Away;
    _collider->SetEnabled(isBack);
    SetVisible(isBack);
    _skeleton->SetAnimation(0, "hover", true);
    if (isBack) return _animator->SetTrigger("Load");
    Owner().SetPosition(anchor + kArrivingDirection * movementDistance);
}

void AirShipAnimator::SendShip() {
    _collider->SetEnabled(false);
    _state = AirShipVisualState::Departing;
    _animator->SetTrigger("Release");
    _skeleton->SetAnimation(0, "leave", true);
    PlayUiSound("AirShipHum");
    auto fadeAtTheEnd = [this](float time) { return std::min((sendDuration - time) / fadeDuration, 1.0f); };
    Fly(_anchor + kDepartingDirection * movementDistance, sendDuration, Ease::InSine, fadeAtTheEnd,
        AirShipVisualState::Away);
}

void AirShipAnimator::ReturnShip() {
    if (_state != AirShipVisualState::Departing && _state != AirShipVisualState::Away) return;
    // An airship that is called back on its way out has a shorter way home.
    const bool hasFlown = _movementDuration > 0;
    const float seconds = returnDuration - (hasFlown ? sendDuration - _movementDuration : 0);
    _collider->SetEnabled(true);
    _state = AirShipVisualState::Arriving;
    _animator->SetTrigger("Load");
    _skeleton->SetAnimation(0, "arrive", true);
    PlayUiSound("AirShipHum");
    Owner().SetPosition(_anchor + kArrivingDirection * movementDistance);
    auto fadeAtTheStart = [this](float time) { return std::min(time / fadeDuration, 1.0f); };
    Fly(_anchor, std::max(seconds, 0.0f), Ease::OutSine, fadeAtTheStart, AirShipVisualState::Idle);
}

void AirShipAnimator::Fly(Vector3 to, float seconds, Ease ease, std::function<float(float)> alphaAt,
                          AirShipVisualState stateThere) {
    _movement.Kill();
    _movementDuration = 0;
    SetVisible(true);
    auto follow = [this, alphaAt = std::move(alphaAt)](float time) {
        _movementDuration = time;
        _skeleton->Tint.A = alphaAt(time);
    };
    auto end = [this, stateThere] {
        _state = stateThere;
        SetVisible(stateThere != AirShipVisualState::Away);
        _skeleton->SetAnimation(0, "hover", true);
    };
    _movement = Sequence()
                    .Append(MoveTo(Owner(), to, seconds).Ease(ease))
                    .Join(Animate(0.0f, seconds, seconds, std::move(follow)).Ease(Ease::Linear))
                    .Call(std::move(end))
                    .BoundTo(*this);
}

}  // namespace game
