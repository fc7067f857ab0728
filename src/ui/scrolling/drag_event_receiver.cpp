/*
 * Registers the component that reports drags with the engine.
 */
#include "ui/scrolling/drag_event_receiver.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::DragEventReceiver)
