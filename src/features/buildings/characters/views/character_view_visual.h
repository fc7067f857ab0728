#pragma once

#include "engine/scene/ref.h"
#include "simulation/views/entity_view_visual.h"

namespace engine {
class SpriteRenderer;
}

namespace game {

class DecorationCharacterViewModel;
class GameEntityView;

// A neighbour on the board. His decoration shows what he looks like.
class CharacterViewVisual final : public EntityViewVisual {
public:
    void Init(GameEntityView& view) override;
    void UpdateData() override;
    void SetFront(bool isFront) override;
    using EntityViewVisual::SetMaterial;
    void SetMaterial(engine::SpriteRenderer&) override;

    RECORD_FROM(EntityViewVisual, CharacterViewVisual, decorationCharacter)

private:
    void OnCleanup() override;

    engine::Ref<DecorationCharacterViewModel> decorationCharacter;
};

}  // namespace game
