/*
 * Declares a countdown that refreshes itself from its entity through the engine's update callback,
 * so the owner only has to call Init.
 */
#pragma once

#include "framework/utils/time_info.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

// How long a temporary entity will stay.
class LifetimeBubbleViewModel : public ViewModelBehaviour, public engine::IUpdated {
public:
    engine::Property<TimeInfo> Time{this};
    // 1 while the whole time is left, 0 when none is.
    engine::Property<float> TimeLeftNormalized{this};

    void Init(EntityPtr entity);
    void UpdateTime();

    BOUND(Time, TimeLeftNormalized)
    RECORD_FROM(ViewModelBehaviour, LifetimeBubbleViewModel)

private:
    void OnUpdate() override { UpdateTime(); }

    // Empty until Init.
    EntityPtr _entity;
};

}  // namespace game
