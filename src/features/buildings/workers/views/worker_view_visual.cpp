/*
 * Chooses the material of a super worker from his availability first and his visual state second.
 * An unavailable one returns early, so a hidden entity gets the Inaccessible material even while
 * its state is Locked.
 */
#include "features/buildings/workers/views/worker_view_visual.h"

#include "engine/graphics/material_ref.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/define_component.h"
#include "map/grid/object_availability.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/visual_system_settings.h"
#include "simulation/views/game_entity_view.h"

DEFINE_COMPONENT(game::WorkerViewVisual)

namespace game {

using namespace engine;

void WorkerViewVisual::SetMaterial(SpriteRenderer& renderer) {
    const auto& materials = _settings->EntityMaterial;
    if (!Entity().IsAvailable()) {
        renderer.Material =
            Entity().Availability() == ObjectAvailability::Hidden ? materials.Inaccessible : materials.Grey;
        return;
    }
    switch (ActiveVisualState) {
        case VisualState::Normal: renderer.Material = materials.Default; break;
        // Keeps whatever material the renderer has now.
        case VisualState::Lighter: break;
        case VisualState::Grey: renderer.Material = materials.Grey; break;
        case VisualState::Locked: renderer.Material = materials.Incorrect; break;
    }
}

}  // namespace game
