/*
 * Stores window requests and opens them by priority. OpenWindow only adds a request.
 * OpenNextWindow takes one out if the player is in the game and CurrentPopupWindow is empty. When
 * the window held there closes, OnWindowClosed clears it and may start the next request.
 */
#include "ui/sequence/window_popup_queue.h"

#include "engine/scene/object.h"
#include "startup/application_entry.h"
#include "ui/windows/ui_windows_service.h"

namespace game {

using namespace engine;

WindowPopupQueue::WindowPopupQueue(UIWindowsService& uiWindowsService, ApplicationEntry& appEntry)
    : _uiWindowsService(uiWindowsService), _appEntry(appEntry) {
    _appEntry.InGame.Add(*this, [this] { GameLoadedHandler(); });
}

Task<> WindowPopupQueue::OpenWindow(WindowType type, std::function<void(UiWindowBase&)> onOpen, int priority,
                                    bool autoRelease) {
    _popupsList.Enqueue({type, std::move(onOpen), priority, autoRelease}, priority);
    return AutoOpenNextWindow ? OpenNextWindow() : DoneTask();
}

Task<> WindowPopupQueue::OpenNextWindow() {
    if (_popupsList.IsEmpty() || !_appEntry.IsInGame() || CurrentPopupWindow) co_return;
    WindowOpenRequest request = _popupsList.Dequeue();
    Ref<UiWindowBase> window = co_await _uiWindowsService.ShowInstanceAsync(request.WindowType);
    // Must come before the window is filled, which may close it or fail.
    if (!request.AutoRelease) {
        window->OnClose.Add(*this, [this](UiWindowBase& closed) { OnWindowClosed(closed); });
        CurrentPopupWindow = window;
    }
    request.OnOpen(*window);
}

void WindowPopupQueue::OnWindowClosed(UiWindowBase& window) {
    window.OnClose.RemoveAllOf(*this);
    // Cleared before WindowClosed is raised, so that a listener that calls OpenNextWindow isn't
    // turned away by the check there.
    CurrentPopupWindow = nullptr;
    WindowClosed(window);
    if (AutoOpenNextWindow) OpenNextWindow().Forget();
}

void WindowPopupQueue::GameLoadedHandler() {
    // Removed at once, so this start happens a single time. It ignores AutoOpenNextWindow.
    _appEntry.InGame.RemoveAllOf(*this);
    OpenNextWindow().Forget();
}

}  // namespace game
