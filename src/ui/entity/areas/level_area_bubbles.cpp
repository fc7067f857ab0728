#include "engine/scene/define_component.h"
#include "ui/entity/areas/level_area_locked_bubble_view_model.h"
#include "ui/entity/areas/level_area_unrevealed_bubble_view_model.h"

DEFINE_COMPONENT(game::LevelAreaLockedBubbleViewModel)
DEFINE_COMPONENT(game::LevelAreaUnrevealedBubbleViewModel)
