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
    // The sorting order of each place in the stack, from the bottom. More windows than these can't be stacked.
    std::vector<int> WindowOrders;
    RECORD(UILayerServiceSettings, WindowOrders)
};

// The stack of open windows: the one opened last lies on top.
class UILayerService {
public:
    UILayerService(const UILayerServiceSettings& settings, UIBackgroundService& background,
                   const PlayerDataProvider& player)
        : _settings(settings), _background(background), _player(player) {}

    // One that is open already moves to the top.
    void OnWindowOpen(WindowLayerController& window);
    void OnWindowClose(WindowLayerController& window);
    int OpenWindows() const { return static_cast<int>(_activeWindows.size()); }
    // Sends those away whose subject is no longer here.
    void CheckSubjects();
    // For what is to be seen on the board.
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
