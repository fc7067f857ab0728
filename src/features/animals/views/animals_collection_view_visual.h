#pragma once

#include <vector>

#include "engine/scene/ref.h"
#include "simulation/views/entity_view_visual.h"

namespace engine {
class MaterialRef;
class SpriteRenderer;
}  // namespace engine

namespace game {

class GameEntityView;

// A parcel with the picture of the animal that is in it.
class AnimalsCollectionViewVisual final : public EntityViewVisual {
public:
    engine::Ref<engine::SpriteRenderer> animalSpriteRenderer;
    std::vector<engine::Ref<engine::SpriteRenderer>> parts;  // they follow the main renderer

    RECORD_FROM(EntityViewVisual, AnimalsCollectionViewVisual, animalSpriteRenderer, parts)

    void Init(GameEntityView& view) override;
    void SetFront(bool isFront) override;
    using EntityViewVisual::SetMaterial;
    void SetMaterial(engine::SpriteRenderer& renderer, const engine::MaterialRef& material) override;
};

}  // namespace game
