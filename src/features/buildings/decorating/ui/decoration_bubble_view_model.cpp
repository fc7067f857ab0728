/*
 * Defines the component for the bubble; its state is in the header.
 */
#include "features/buildings/decorating/ui/decoration_bubble_view_model.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::DecorationBubbleViewModel)
