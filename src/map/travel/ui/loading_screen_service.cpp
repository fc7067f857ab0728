/*
 * Drives one loading window for a whole series of travels: the first request opens it, further
 * ones reuse it, and hiding it merely tells it that loading is over.
 */
#include "map/travel/ui/loading_screen_service.h"

#include "engine/strings/text_key.h"
#include "engine/tasks/wait.h"
#include "map/travel/ui/loading_popup_view_model.h"
#include "ui/entity/popups/entities_popups_manager.h"
#include "ui/hud/loading/failure_advice.h"
#include "ui/popups/failure_notice.h"
#include "ui/windows/ui_windows_service.h"

namespace game {

using namespace engine;

engine::Task<> LoadingScreenService::ShowLoadingScreen() {
    // Init would reset the bar, so a window already in use is left as it is.
    if (!_window) {
        _window = co_await _windows.ShowInstanceAsync<LoadingPopupViewModel>();
        _window->Init();
    }
    // A window that has gone also ends the wait, which could otherwise last forever.
    engine::Wait isCovered = engine::Until([window = _window] { return !window || window->CoversTheLevel(); });
    co_await isCovered;
}

engine::Task<> LoadingScreenService::HideLoadingScreen() {
    // Letting go of the window here makes the next request show and initialise one afresh.
    if (auto window = std::exchange(_window, nullptr)) window->LoadingFinishedHandler();
    co_return;
}

void LoadingScreenService::HideBoardPopups() { _popups->HideEntityPopup(); }

void LoadingScreenService::ExplainReturn(const std::exception_ptr& failure) {
    FailureViewModel::Show(_ui, "travel_error"_text, AdviceFor(failure));
}

void LoadingScreenService::ShowFailure(const std::exception_ptr& failure) {
    if (_window) _window->ShowFailure(failure);
}

}  // namespace game
