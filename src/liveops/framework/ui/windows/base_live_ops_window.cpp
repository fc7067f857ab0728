/*
 * Registers the common live op window as a scene component.
 */
#include "liveops/framework/ui/windows/base_live_ops_window.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::BaseLiveOpsWindow)
