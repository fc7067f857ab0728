/*
 * On each update, places and stretches the emitter by the slider's value, once all three
 * references are set.
 */
#include "framework/effects/particle_to_progress_bar_fitter.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::ParticleToProgressBarFitter)

namespace game {

void ParticleToProgressBarFitter::OnUpdate() {
    if (!progressbar || !particleSystem || !rectTransform) return;
    float filled = progressbar->Value;
    // With an area 200 wide and a value of 0.5, x becomes 200 / 2 * 0.5 = 50, and the X scale
    // below 0.5.
    rectTransform->SetAnchoredPosition({particleSystem->Area.X / 2 * filled, rectTransform->AnchoredPosition().Y});
    engine::Object& emitter = rectTransform->Owner();
    emitter.SetLocalScale({filled, emitter.LocalScale().Y, emitter.LocalScale().Z});
}

}  // namespace game
