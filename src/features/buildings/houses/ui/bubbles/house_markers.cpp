/*
 * Registers the two bubble classes, which have no other code here, as components.
 */
#include "features/buildings/houses/ui/bubbles/house_markers.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::HouseBubbleIdleViewModel)
DEFINE_COMPONENT(game::HouseBubbleAfterBuiltViewModel)
