#pragma once

#include <vector>

#include "engine/records/describe.h"
#include "engine/scene/ref.h"

namespace game {

class PlayerDataProvider;
class UIBackgroundService;
class UiWindowBase;
class WindowLayerController;

struct UILayerServiceSettings {
    // The sorting order for each place in the stack, from the bottom. There can't be more open windows than entries.
    std::vector<int> WindowOrders;
    RECORD(UILayerServiceSettings, WindowOrders)
};

// The stack of open windows. The one that was opened last is on top.
class UILayerService {
public:
    UILayerService(const UILayerServiceSettings& settings, UIBackgroundService& background,
                   const PlayerDataProvider& player)
        : _settings(settings), _background(background), _player(player) {}

    // A window that is open already moves to the top.
    void OnWindowOpen(WindowLayerController& window);
    void OnWindowClose(WindowLayerController& window);
    int OpenWindows() const { return static_cast<int>(_activeWindows.size()); }
    // Closes the windows whose subject isn't here any more.
    void CheckSubjects();
    // Closes all windows, because something is to be seen on the board.
    void CloseAll() const;
    // Null when none is open.
    UiWindowBase* TopWindow() const;

private:
    void Remove(const WindowLayerController& window);
    void Sort();

    const UILayerServiceSettings& _settings;
    UIBackgroundService& _background;
    const PlayerDataProvider& _player;
    std::vector<engine::Ref<WindowLayerController>> _activeWindows;
};

}  // namespace game
