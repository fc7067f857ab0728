#include "ui/legacy/window_extension.h"

#include "engine/scene/define_component.h"

DEFINE_RECORD(game::WindowExtension)
