#pragma once

#include "simulation/effects/animation_trigger.h"

// Short effects that many views share. They are taken from a pool and returned to it.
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
