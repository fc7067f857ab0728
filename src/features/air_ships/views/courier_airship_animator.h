#pragma once

#include "engine/events/event.h"
#include "engine/math/vector.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"

namespace engine {
class Animator;
}

namespace game {

class RewardContainerView;

// Flies a courier to one cell after another.
class CourierAirshipAnimator final : public engine::Component, public engine::ILateUpdated {
public:
    engine::Event<> OnDestinationReached;
    float DisappearingTime = 0;  // seconds that its leaving takes

    // Flies there from wherever it is now.
    void SetDestination(engine::Vector3 point);
    // Of the whole journey, in seconds; 0 without one.
    float GetTimeToDestination() const;
    void OnLateUpdate() override;

    RECORD_FROM(engine::Component, CourierAirshipAnimator, DisappearingTime, _speed, _destinationOffset, _container,
                _animator)

private:
    float _speed = 1;  // world units a second
    engine::Vector3 _destinationOffset;
    engine::Ref<RewardContainerView> _container;
    engine::Ref<engine::Animator> _animator;

    bool _isReachedTarget = true;
    engine::Vector3 _start;
    engine::Vector3 _destination;
    engine::Vector3 _startIconScale;
    float _travelled = 0;  // seconds
};

}  // namespace game
