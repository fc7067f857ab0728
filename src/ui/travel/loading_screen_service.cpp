/*
 * Opens the loading window and later tells it that loading has finished, keeping it in _window
 * between the two calls.
 */
#include "ui/travel/loading_screen_service.h"

#include "ui/travel/loading_popup_view_model.h"
#include "ui/windows/ui_windows_service.h"

namespace game {

engine::Task<> LoadingScreenService::ShowLoadingScreen() {
    if (_window) co_return;
    _window = co_await _windows.ShowInstanceAsync<LoadingPopupViewModel>();
    _window->Init();
}

engine::Task<> LoadingScreenService::HideLoadingScreen() {
    // Clearing _window first lets the next show open a new window, and makes a second hide do
    // nothing.
    if (auto window = std::exchange(_window, nullptr)) window->LoadingFinishedHandler();
    co_return;
}

}  // namespace game
