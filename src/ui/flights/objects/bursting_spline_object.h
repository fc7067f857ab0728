/*
 * Declares a flying object that bursts on arrival instead of vanishing at once, and two variants
 * that add no behaviour and differ only by type.
 */
#pragma once

#include "ui/splines/spline_object.h"

namespace engine {
class ParticleSystem;
}

namespace game {

// Bursts when it reaches its target.
class BurstingSplineObject : public SplineObject {
public:
    void OnReach();

    RECORD_FROM(SplineObject, BurstingSplineObject, endParticle, selfDestroyTime, _body)

private:
    // Required, unlike _body: OnReach plays it without testing it.
    engine::Ref<engine::ParticleSystem> endParticle;
    float selfDestroyTime = 1;
    engine::Ref<engine::Object> _body;  // hidden when it bursts
};

class BoosterSplineObject : public BurstingSplineObject {
    RECORD_FROM(BurstingSplineObject, BoosterSplineObject)
};

class FinishedQuestSplineObject : public BurstingSplineObject {
    RECORD_FROM(BurstingSplineObject, FinishedQuestSplineObject)
};

}  // namespace game
