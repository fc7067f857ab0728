/*
 * Writes animated values to renderers and materials in the late update, each value only while its
 * flag is on. Turning a flag off doesn't restore anything: the last value written stays.
 */
#include "simulation/effects/material_animators.h"

#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/define_component.h"
#include "engine/ui/widgets/image.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"

DEFINE_COMPONENT(game::MaterialAnimator)
DEFINE_COMPONENT(game::AnyMaterialAnimator)
DEFINE_COMPONENT(game::ImageAnimator)

namespace game {

void MaterialAnimator::OnLateUpdate() {
    engine::SpriteRenderer* renderer = View && View->Visual ? View->Visual->MainRenderer.Get() : nullptr;
    if (!renderer) return;
    // Own() gives this renderer its own material, so the change doesn't reach others that share
    // it.
    if (AnimationActive) renderer->Material.Own().SetFloat(MaterialProperty, AnimationValue);
    // Only the alpha of the tint is replaced; its colour stays as it was.
    if (AlphaAnimation) renderer->Tint.A = AlphaValue;
}

void AnyMaterialAnimator::OnLateUpdate() {
    if (AnimationActive) Material->SetFloat(MaterialProperty, AnimationValue);
    if (ColorActive) Material->SetColor(ColorProperty, ColorValue);
}

void ImageAnimator::OnLateUpdate() {
    if (AnimationActive) Image->Material->SetFloat(MaterialProperty, AnimationValue);
}

}  // namespace game
