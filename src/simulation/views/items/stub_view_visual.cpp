/*
 * Extends the base refresh with a custom idle, a material for obsolete items and a spawn animation
 * on activation. Init must run before UpdateData, which compares against the activity noted there.
 */
#include "simulation/views/items/stub_view_visual.h"

#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/define_component.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/visual_system_settings.h"
#include "simulation/views/game_entity_view.h"

DEFINE_COMPONENT(game::StubViewVisual)

namespace game {

void StubViewVisual::Init(GameEntityView& view) {
    EntityViewVisual::Init(view);
    // An entity that is already active now plays no spawn animation later.
    _wasActive = Entity().IsActive;
}

void StubViewVisual::UpdateData() {
    EntityViewVisual::UpdateData();
    const GameEntity& entity = Entity();
    if (CustomIdle && entity.IsActive && entity.IsAvailable()) View().Effects->SetParameter("IsHouse", 1);
    if (entity.IsAvailable() && _obsoleteEntities->IsEntityObsolete(entity)) {
        SetMaterial(*MainRenderer, _settings->EntityMaterial.Inaccessible);
    }
    // The exchange runs only for an active entity, so the first active refresh plays the animation
    // and later ones find true.
    if (entity.IsActive && !std::exchange(_wasActive, true)) View().Effects->PlayAnimation("Spawn");
}

}  // namespace game
