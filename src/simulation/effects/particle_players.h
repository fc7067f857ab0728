#pragma once

#include <string>

#include "engine/math/range.h"
#include "engine/scene/component.h"

namespace engine {
class ParticleSystem;
}

namespace game {

// Plays particles for a time, then pauses, and so on, as long as it exists. Times are in seconds.
class ParticleCycledAnimation final : public engine::Component {
public:
    engine::Ref<engine::ParticleSystem> Particles;
    bool ClearParticles = false;  // whether they disappear at once when the pause begins, or fade
    engine::FloatRange AnimationDelay;
    engine::FloatRange AnimationDuration;
    engine::FloatRange AnimationCooldown;
    RECORD_FROM(engine::Component, ParticleCycledAnimation, Particles, ClearParticles, AnimationDelay,
                AnimationDuration, AnimationCooldown)

private:
    void OnStarted() override { PlayAfter(AnimationDelay); }
    void PlayAfter(engine::FloatRange pause);
};

// Plays particles when the skeleton on its object reaches a certain event.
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
