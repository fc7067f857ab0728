#pragma once

#include <string>

#include "engine/math/range.h"
#include "engine/scene/component.h"

namespace engine {
class ParticleSystem;
}

namespace game {

// Plays particles in spells, for as long as it lives. Times are seconds.
class ParticleCycledAnimation final : public engine::Component {
public:
    engine::Ref<engine::ParticleSystem> Particles;
    bool ClearParticles = false;  // at the end of a spell; else they fade
    engine::FloatRange AnimationDelay;
    engine::FloatRange AnimationDuration;
    engine::FloatRange AnimationCooldown;
    RECORD_FROM(engine::Component, ParticleCycledAnimation, Particles, ClearParticles, AnimationDelay,
                AnimationDuration, AnimationCooldown)

private:
    void OnStarted() override { PlayAfter(AnimationDelay); }
    void PlayAfter(engine::FloatRange pause);
};

// Plays particles when the skeleton on its object reaches an event.
class ParticleEventTrigger final : public engine::Component {
public:
    std::string EventName;
    engine::Ref<engine::ParticleSystem> Fx;
    RECORD_FROM(engine::Component, ParticleEventTrigger, EventName, Fx)

    void SetFX(engine::ParticleSystem& fx);

private:
    void OnStarted() override;
};

}  // namespace game
