#pragma once

#include "simulation/effects/animation_trigger.h"

// Bursts that many views share: they come from a pool, and go back to it.
namespace game {

class AnimationPoolableAnimatorTrigger final : public AnimationTrigger {
public:
    AnimatorPoolableDictionary Animators;
    RECORD_FROM(AnimationTrigger, AnimationPoolableAnimatorTrigger, Animators)

    void TriggerPoolableAnimator(std::string_view key);
    void ClearPools() { DisposePools(Animators); }
};

class AnimationPoolableParticleTrigger final : public AnimationTrigger {
public:
    PoolableParticlesDictionary Particles;
    RECORD_FROM(AnimationTrigger, AnimationPoolableParticleTrigger, Particles)

    void PlayPoolableParticles(std::string_view key);
    void ClearPools() { DisposePools(Particles); }
};

}  // namespace game
