/*
 * Turns the three events of a bounce into particle effects. The continuous particles run from the
 * start event to the finish event, while the step particles play once for each pulse.
 */
#include "ui/effects/bounce_particle_trigger.h"

#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"
#include "ui/effects/bounce_effect_controller.h"

DEFINE_COMPONENT(game::BounceParticleTrigger)

namespace game {

using namespace engine;

void BounceParticleTrigger::Resubscribe() {
    auto listen = [this](Event<>& event, void (BounceParticleTrigger::*handler)()) {
        // Removing this component's old handlers first lets Resubscribe be called again without
        // playing everything twice.
        event.RemoveAllOf(*this);
        event.Add(*this, [this, handler] { (this->*handler)(); });
    };
    listen(bounceEffect->BounceStarted, &BounceParticleTrigger::OnBounceStarted);
    listen(bounceEffect->BounceStepped, &BounceParticleTrigger::OnBounceStepped);
    listen(bounceEffect->BounceFinished, &BounceParticleTrigger::OnBounceFinished);
}

void BounceParticleTrigger::OnBounceStarted() {
    if (startParticle) startParticle->Play();
    if (continuousParticle) continuousParticle->Play();
}

void BounceParticleTrigger::OnBounceStepped() {
    if (stepParticle) stepParticle->Play();
    // A copy on a hidden object would never play, and so never be destroyed.
    if (!stepParticleTemplate || !Owner().IsActive()) return;
    // Each pulse gets its own copy, so particles of an earlier pulse can play on.
    auto& copy = stepParticleTemplate->CopyAs<ParticleSystem>({.Parent = &Owner()});
    // The copy removes itself when it stops, since nothing here keeps a reference to it.
    copy.AtEnd = WhenStopped::Destroy;
    copy.Play();
}

void BounceParticleTrigger::OnBounceFinished() {
    if (finishParticle) finishParticle->Play();
    if (continuousParticle) continuousParticle->Stop();
}

}  // namespace game
