/*
 * Plays particles either in an endless cycle with random times, or at a named skeleton event. The
 * cycle isn't a loop: the last step of each round schedules the next round.
 */
#include "simulation/effects/particle_players.h"

#include "engine/motion/sequence.h"
#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"
#include "engine/skeleton/skeleton.h"

DEFINE_COMPONENT(game::ParticleCycledAnimation)
DEFINE_COMPONENT(game::ParticleEventTrigger)

namespace game {

using namespace engine;

void ParticleCycledAnimation::PlayAfter(FloatRange pause) {
    // Both fractions are drawn while the sequence is being built, so the playing time is already
    // fixed when the pause begins.
    Playback& chance = Playback::Current();
    Sequence()
        .Wait(pause.At(chance.NextFraction()))
        .Call([this] { Particles->Play(); })
        .Wait(AnimationDuration.At(chance.NextFraction()))
        .Call([this] {
            Particles->Stop(ClearParticles ? ParticleStop::Clear : ParticleStop::LetDie);
            PlayAfter(AnimationCooldown);
        })
        .BoundTo(*this);
}

void ParticleEventTrigger::SetFX(ParticleSystem& fx) { Fx = fx; }

void ParticleEventTrigger::OnStarted() {
    auto* skeleton = Owner().Get<Skeleton>();
    if (!skeleton) return;
    skeleton->EventReached.Add(*this, [this](std::string_view name) {
        // Fx is read when the event comes, so SetFX can supply or replace it after the start.
        if (name == EventName && Fx) Fx->Play();
    });
}

}  // namespace game
