#pragma once

#include "engine/scene/template.h"

namespace engine {
class ParticleSystem;
}

namespace game {

class BounceEffectController;

// Plays particles with a bounce. Each of them may be absent.
class BounceParticleTrigger : public engine::Component {
public:
    engine::Ref<engine::ParticleSystem> startParticle, stepParticle, finishParticle, continuousParticle;
    engine::TemplateRef stepParticleTemplate;  // copied for each pulse

    void Resubscribe();

    RECORD_FROM(engine::Component, BounceParticleTrigger, bounceEffect, startParticle, stepParticle,
                stepParticleTemplate, finishParticle, continuousParticle)

private:
    void OnStarted() override { Resubscribe(); }
    void OnBounceStarted();
    void OnBounceStepped();
    void OnBounceFinished();

    engine::Ref<BounceEffectController> bounceEffect;
};

}  // namespace game
