#pragma once

#include "simulation/views/entity_view_visual.h"

namespace engine {
class MaterialRef;
class SpriteRenderer;
}  // namespace engine

namespace game {

// The super worker on the board.
class WorkerViewVisual final : public EntityViewVisual {
public:
    void SetMaterial(engine::SpriteRenderer& renderer) override;
    // His look depends only on his state.
    void SetMaterial(engine::SpriteRenderer&, const engine::MaterialRef&) override {}

    RECORD_FROM(EntityViewVisual, WorkerViewVisual)
};

}  // namespace game
