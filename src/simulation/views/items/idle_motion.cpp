#include "simulation/views/items/idle_motion.h"

#include "engine/animation/animator.h"
#include "engine/graphics/camera.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"

DEFINE_COMPONENT(game::IdleMotion)

namespace game {

using namespace engine;

// The first pause may be short, so that a newly loaded board looks alive.
void IdleMotion::OnStarted() { StirAfter(FloatRange{1, Pause.High}.At(Playback::Current().NextFraction())); }

void IdleMotion::StirAfter(float seconds) {
    After(seconds, [this] { Stir(); }).BoundTo(*this);
}

void IdleMotion::Stir() {
    StirAfter(Pause.At(Playback::Current().NextFraction()));
    // Asks the camera, not whether something is drawn, so that a run without graphics behaves the same.
    const Camera* camera = Camera::Main();
    if (!camera || !camera->View().Contains(Owner().Position().XY())) return;
    auto* view = Owner().GetAbove<GameEntityView>();
    if (!view || !view->Entity || view->Entity->Availability() != ObjectAvailability::Available) return;
    if (view->Animator->State() == "Idle") view->Effects->ForcePlay(State);
}

}  // namespace game
