/*
 * Shows an animal parcel, with the picture taken from the icon path in the entity's config. The
 * sprites in parts are kept on the same layer and material as the main renderer.
 */
#include "features/animals/views/animals_collection_view_visual.h"

#include "engine/graphics/material_ref.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/define_component.h"
#include "save/config/entities/game_entity_config.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"

DEFINE_COMPONENT(game::AnimalsCollectionViewVisual)

namespace game {

using namespace engine;

void AnimalsCollectionViewVisual::Init(GameEntityView& view) {
    EntityViewVisual::Init(view);
    animalSpriteRenderer->Sprite = SpriteRef(Entity().Config->IconPath);
}

void AnimalsCollectionViewVisual::SetFront(bool isFront) {
    EntityViewVisual::SetFront(isFront);
    for (const auto& part : parts) SetLayer(part, isFront);
}

// Sets the given renderer and then each part, so the parcel changes its look as a whole.
void AnimalsCollectionViewVisual::SetMaterial(SpriteRenderer& renderer, const MaterialRef& material) {
    renderer.Material = material;
    for (const auto& part : parts) part->Material = material;
}

}  // namespace game
