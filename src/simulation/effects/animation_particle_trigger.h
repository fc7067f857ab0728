#pragma once

#include "simulation/effects/animation_trigger.h"

namespace game {

// Effects that stand in the animated template itself. Animations call all of its operations.
class AnimationParticleTrigger final : public AnimationTrigger {
public:
    engine::Ref<engine::ParticleSystem> SingleParticles;
    ParticlesDictionary Particles;
    AnimatorDictionary Animators;
    AnimatorPoolableDictionary PoolableAnimators;
    SceneObjectDictionary Objects;
    bool IsLooped = false;  // then nothing is put away again
    RECORD_FROM(AnimationTrigger, AnimationParticleTrigger, SingleParticles, Particles, Animators, PoolableAnimators,
                Objects, IsLooped)

    void PlayParticles();
    void Play(std::string_view key);
    void TriggerAnimator(std::string_view key);
    void EnableObject(std::string_view key);

private:
    void ShowForAWhile(engine::Object& effect) const;
};

}  // namespace game
