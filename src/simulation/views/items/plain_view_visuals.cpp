/*
 * Defines the two plain visuals as components; what they do comes from EntityViewVisual.
 */
#include "simulation/views/items/plain_view_visuals.h"

#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"
#include "simulation/views/game_entity_view.h"

DEFINE_COMPONENT(game::BoosterViewVisual)
DEFINE_COMPONENT(game::UniversalMergeEntityViewVisual)
