#pragma once

#include "simulation/effects/animation_trigger.h"

namespace game {

// Plays effects that are part of the animated template. Animations call all of its functions.
class AnimationParticleTrigger final : public AnimationTrigger {
public:
    engine::Ref<engine::ParticleSystem> SingleParticles;
    ParticlesDictionary Particles;
    AnimatorDictionary Animators;
    AnimatorPoolableDictionary PoolableAnimators;
    SceneObjectDictionary Objects;
    bool IsLooped = false;  // then effects aren't hidden again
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
