#pragma once

#include "engine/math/vector.h"
#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "save/sections/ship_state.h"

namespace engine {
class Animator;
class Collider;
class Skeleton;
}  // namespace engine

namespace game {

enum class AirShipVisualState { Idle, Departing, Arriving, Away };

// Flies an airship off to the lower right, and in from the upper left. It can be tapped unless it is away or leaving.
class AirShipAnimator final : public engine::Component {
public:
    void SetState(ShipState state, engine::Vector3 anchor);
    void SendShip();
    void ReturnShip();

    RECORD_FROM(engine::Component, AirShipAnimator, movementDistance, sendDuration, returnDuration, fadeDuration,
                _skeleton, _collider, _animator)

private:
    // alphaAt gives the alpha after so many seconds of the flight.
    void Fly(engine::Vector3 to, float seconds, engine::Ease ease, std::function<float(float)> alphaAt,
             AirShipVisualState stateThere);
    void SetVisible(bool isVisible);

    float movementDistance = 0;  // world units
    float sendDuration = 0;
    float returnDuration = 0;
    float fadeDuration = 0;
    engine::Ref<engine::Skeleton> _skeleton;
    engine::Ref<engine::Collider> _collider;
    engine::Ref<engine::Animator> _animator;

    engine::Vector3 _anchor;
    engine::Tween _movement;
    float _movementDuration = 0;  // seconds since the last movement began
    AirShipVisualState _state = AirShipVisualState::Idle;
};

}  // namespace game
