/*
 * Registers the component; what it does is written in the header.
 */
#include "map/camera/input/camera_event_handler.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::CameraEventHandler)
