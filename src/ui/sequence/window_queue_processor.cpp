/*
 * Registers WindowQueueProcessor as a component; its methods are inline in the header.
 */
#include "ui/sequence/window_queue_processor.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::WindowQueueProcessor)
