#include "ui/sequence/complete_action.h"

#include "engine/log/log.h"

namespace game {

void ICompleteAction::ReportWrongWindow(const UiWindowBase& window, WindowType expected) {
    engine::LogError("Cannot play UI Window " + window.Type().Name() + " with action type " + expected.Name());
}

}  // namespace game
