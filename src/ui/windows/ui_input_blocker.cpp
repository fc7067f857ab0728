#include "ui/windows/ui_input_blocker.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::UiInputBlocker)
