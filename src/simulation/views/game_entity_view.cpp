/*
 * Reads place and size straight from the entity, so the view keeps no copy that could go stale,
 * and passes start and destruction on to its back view and visual. Entity must be set before the
 * getters are called, as they don't check it.
 */
#include "simulation/views/game_entity_view.h"

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "map/i_entity_map.h"
#include "simulation/effects/animation_particle_trigger.h"
#include "simulation/effects/animation_poolable_triggers.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/entity_back_container_view.h"
#include "simulation/views/entity_view_visual.h"

DEFINE_COMPONENT(game::GameEntityView)

namespace game {

int GameEntityView::X() const { return Entity->X(); }
int GameEntityView::Y() const { return Entity->Y(); }
int GameEntityView::SizeX() const { return Entity->SizeX(); }
int GameEntityView::SizeY() const { return Entity->SizeY(); }

void GameEntityView::Destroy() {
    // Cleaned up first, while the object still exists.
    if (Visual) Visual->Cleanup();
    Owner().Destroy();
}

void GameEntityView::OnStarted() {
    if (BackView && Entity) BackView->Init(*_entityMap, Entity);
}

}  // namespace game
