/*
 * Opens one help window per method through the UI service and returns a finished task at once,
 * without waiting for the player to close the window.
 */
#include "controllers/ui/help_windows.h"

#include "ui/popups/info_popups.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

Task<> HelpWindows::OpenFloatingInfoWindow() {
    _ui.ShowWindow<FloatingHelpViewModel>();
    return DoneTask();
}

Task<> HelpWindows::OpenDefaultMergeWindow() {
    _ui.ShowWindow<MergeHelpViewModel>();
    return DoneTask();
}

Task<> HelpWindows::OpenBigMergeWindow() {
    _ui.ShowWindow<BigMergeHelpViewModel>();
    return DoneTask();
}

}  // namespace game
