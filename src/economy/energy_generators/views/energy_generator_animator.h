/*
 * Declares the component that plays a generator's animations for two callers. The view UI uses it
 * through IEnergyGeneratorAnimator for setup and delivery, the visual calls it directly for
 * filling, collecting and destruction.
 */
#pragma once

#include "economy/energy_generators/ui/i_energy_generator_looks.h"
#include "engine/scene/component.h"

namespace engine {
class Animator;
class ParticleSystem;
class Skeleton;
}  // namespace engine

namespace game {

class EnergyGeneratorAnimator final : public engine::Component,
                                      public IEnergyGeneratorAnimator,
                                      public engine::ILateUpdated {
public:
    void Init(MapLevelType levelType) override;
    void OnDistanceChanged(float timeToDestination) override;
    // The animation starts in the late update, only once for several calls.
    void OnGeneratorFilled() { _awaitingAnimStart = true; }
    void OnEnergyCollected();
    void OnGeneratorDestroying();
    void OnLateUpdate() override;

    RECORD_FROM(engine::Component, EnergyGeneratorAnimator, _mainAnimator, _platformAnimator, _filledParticles,
                _destroyParticles, _skeletonGraphic, _timePlatformAnimationTrigger)

private:
    engine::Ref<engine::Animator> _mainAnimator, _platformAnimator;
    engine::Ref<engine::ParticleSystem> _filledParticles, _destroyParticles;
    engine::Ref<engine::Skeleton> _skeletonGraphic;
    // The comparison is strict, so with the default of 0 a time that runs down to 0 never counts
    // as near.
    float _timePlatformAnimationTrigger = 0;  // seconds before the end of a delivery

    // Set by OnGeneratorFilled and cleared by the next late update.
    bool _awaitingAnimStart = false;
};

}  // namespace game
