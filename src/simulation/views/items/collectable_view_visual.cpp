/*
 * Lets collectable items shimmer on top of what the base visual does. HasIdleAnimation decides
 * both the default material and the idle effect.
 */
#include "simulation/views/items/collectable_view_visual.h"

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/visual_system_settings.h"
#include "simulation/views/game_entity_view.h"

DEFINE_COMPONENT(game::CollectableViewVisual)
DEFINE_COMPONENT(game::AutoCollectableViewVisual)
DEFINE_COMPONENT(game::GoodsViewVisual)
DEFINE_COMPONENT(game::AuxiliaryToolViewVisual)

namespace game {

void CollectableViewVisual::UpdateData() {
    EntityViewVisual::UpdateData();
    // An item that isn't available gets no idle effect, though its default material is still the
    // lighter one.
    if (HasIdleAnimation && Entity().IsAvailable()) View().Effects->StartLightIdle();
}

const engine::MaterialRef& CollectableViewVisual::DefaultMaterial() const {
    return HasIdleAnimation ? _settings->EntityMaterial.Lighter : EntityViewVisual::DefaultMaterial();
}

void AuxiliaryToolViewVisual::PlayAttractAnimation() { Animator->SetTrigger("Attract"); }

// The trigger's name is fixed above, while this state's name is a recorded field, so both must
// match the animator.
float AuxiliaryToolViewVisual::AttractionAnimationDuration() const { return Animator->Length(AttractionAnimation); }

}  // namespace game
