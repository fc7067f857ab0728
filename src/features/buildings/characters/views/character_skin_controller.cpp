/*
 * Applies a character's state to one look: layer and material go to each listed renderer, the
 * order phase to the animator. A renderer missing from Renderers keeps its old layer and material.
 */
#include "features/buildings/characters/views/character_skin_controller.h"

#include "engine/animation/animator.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/define_component.h"
#include "simulation/views/game_entity_view.h"

DEFINE_COMPONENT(game::CharacterSkinController)

namespace game {

using namespace engine;

void CharacterSkinController::SetLayer(SortingLayer layer) {
    for (const auto& renderer : Renderers) renderer->Layer = layer;
}

void CharacterSkinController::SetMaterial(VisualState state) {
    if (state == VisualState::Lighter) return;
    const MaterialRef& material = state == VisualState::Grey     ? GreyMaterial
                                  : state == VisualState::Locked ? LockedMaterial
                                                                 : NormalMaterial;
    for (const auto& renderer : Renderers) renderer->Material = material;
}

// The animator receives the enum's number, so reordering OrderPhase changes which animation
// conditions match.
void CharacterSkinController::SetPhase(OrderPhase phase) { Animator->SetInteger("Phase", static_cast<int>(phase)); }

}  // namespace game
