#pragma once

#include "simulation/requests/i_view_courier.h"
#include "simulation/views/rewards/reward_object_view_base.h"

namespace game {

class CourierAirshipAnimator;

// A reward object that an airship holds. Once tapped, it carries each thing to its cell, and leaves.
class CourierAirshipView final : public RewardObjectViewBase, public IViewCourier {
public:
    CreateEntitiesBehaviour CreateBehaviour() const override { return CreateEntitiesBehaviour::Delivery; }
    void DestroyView() override;
    void SetDestination(engine::Vector3 position) override;
    float GetTimeToDestination() const override;

    RECORD_FROM(RewardObjectViewBase, CourierAirshipView, _animator)

private:
    void OnCreated() override;

    engine::Ref<CourierAirshipAnimator> _animator;
};

}  // namespace game
