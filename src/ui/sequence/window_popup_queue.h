#pragma once

#include <functional>

#include "engine/collections/priority_queue.h"
#include "engine/tasks/task.h"
#include "ui/windows/ui_window_base.h"

namespace game {

class ApplicationEntry;
class UIWindowsService;

struct WindowOpenRequest {
    game::WindowType WindowType;
    std::function<void(UiWindowBase&)> OnOpen;
    int Priority = 0;
    bool AutoRelease = false;  // the queue doesn't wait for the window to close
};

// Shows its owner's windows one at a time, the smallest priority first, but none before the player is in the game.
class WindowPopupQueue : public engine::Tracked {
public:
    WindowPopupQueue(UIWindowsService& uiWindowsService, ApplicationEntry& appEntry);

    engine::Ref<UiWindowBase> CurrentPopupWindow;
    // If false, the owner must call OpenNextWindow.
    bool AutoOpenNextWindow = false;
    engine::Event<UiWindowBase&> WindowClosed;

    const engine::PriorityQueue<WindowOpenRequest>& PopupsList() const { return _popupsList; }

    // The returned tasks don't wait until the window opens or closes.
    engine::Task<> OpenWindow(WindowType type, std::function<void(UiWindowBase&)> onOpen, int priority = 0,
                              bool autoRelease = false);
    template <class T>
    engine::Task<> OpenWindow(std::function<void(T&)> onOpen, int priority = 0, bool autoRelease = false) {
        auto fill = [onOpen = std::move(onOpen)](UiWindowBase& window) { onOpen(dynamic_cast<T&>(window)); };
        return OpenWindow(WindowType::Of<T>(), std::move(fill), priority, autoRelease);
    }
    engine::Task<> OpenNextWindow();

private:
    void OnWindowClosed(UiWindowBase& window);
    void GameLoadedHandler();

    UIWindowsService& _uiWindowsService;
    ApplicationEntry& _appEntry;
    engine::PriorityQueue<WindowOpenRequest> _popupsList;
};

}  // namespace game
