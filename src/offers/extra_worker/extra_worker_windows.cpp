/*
 * Opens the window with UpdateData as its setup; the task itself awaits nothing, so it doesn't
 * track the closing.
 */
#include "offers/extra_worker/extra_worker_windows.h"

#include "offers/extra_worker/extra_worker_view_model.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

Task<> ExtraWorkerWindows::OpenExtraWorkerWindow() {
    _ui.ShowWindow<ExtraWorkerViewModel>([](ExtraWorkerViewModel& window) { window.UpdateData(); });
    co_return;
}

}  // namespace game
