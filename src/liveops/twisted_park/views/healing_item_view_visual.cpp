#include "liveops/twisted_park/views/healing_item_view_visual.h"

#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/define_component.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/visual_system_settings.h"
#include "simulation/views/game_entity_view.h"

DEFINE_COMPONENT(game::HealingItemViewVisual)

namespace game {

void HealingItemViewVisual::UpdateData() {
    EntityViewVisual::UpdateData();
    if (!Entity().IsAvailable()) return;
    const bool isObsolete = _obsoleteEntities->IsEntityObsolete(Entity());
    if (isObsolete) SetMaterial(*MainRenderer, _settings->EntityMaterial.Inaccessible);
    View().Effects->StartLightIdle();
    if (isObsolete) View().Effects->SetParameter("IsLightIdle", 0);
}

const engine::MaterialRef& HealingItemViewVisual::DefaultMaterial() const { return _settings->EntityMaterial.Lighter; }

}  // namespace game
