/*
 * Registers the badge for the reward count with the engine.
 */
#include "ui/rewards/reward_object_ui.h"

#include "engine/scene/define_component.h"
#include "engine/ui/canvas.h"

DEFINE_COMPONENT(game::RewardObjectUI)
