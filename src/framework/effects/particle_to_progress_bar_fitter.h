#pragma once

#include "engine/particles/particle_system.h"
#include "engine/ui/widgets/slider.h"

namespace game {

// Moves a particle emitter that covers a progress bar to the filled part of the bar.
class ParticleToProgressBarFitter final : public engine::Component, public engine::IUpdated {
    void OnUpdate() override;

    engine::Ref<engine::Slider> progressbar;
    engine::Ref<engine::ParticleSystem> particleSystem;
    engine::Ref<engine::Frame> rectTransform;  // of the emitter

    RECORD_FROM(engine::Component, ParticleToProgressBarFitter, progressbar, particleSystem, rectTransform)
};

}  // namespace game
