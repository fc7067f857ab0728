#pragma once

#include "engine/particles/particle_system.h"
#include "engine/ui/widgets/slider.h"

namespace game {

// Keeps an emitter that lies over a whole progress bar on the filled part of it.
class ParticleToProgressBarFitter final : public engine::Component, public engine::IUpdated {
    void OnUpdate() override;

    engine::Ref<engine::Slider> progressbar;
    engine::Ref<engine::ParticleSystem> particleSystem;
    engine::Ref<engine::Frame> rectTransform;  // of the emitter

    RECORD_FROM(engine::Component, ParticleToProgressBarFitter, progressbar, particleSystem, rectTransform)
};

}  // namespace game
