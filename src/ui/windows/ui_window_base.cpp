#include "ui/windows/ui_window_base.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::UiWindowBase)

namespace game {

void UiWindowBase::Dispose() {
    if (IsAlive()) Owner().Destroy();
}

}  // namespace game
