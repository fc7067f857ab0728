#pragma once

#include <vector>

#include "engine/events/event.h"
#include "engine/scene/ref.h"

namespace game {

class IUiManager;
class WindowBackgroundController;
class WindowBackgroundViewModel;

// The only dimming for all windows. It lies just below the topmost window that wants one.
class UIBackgroundService {
public:
    explicit UIBackgroundService(IUiManager& uiManager) : _uiManager(uiManager) {}

    void OnWindowOpen(WindowBackgroundController& controller);
    // Does nothing for a window that isn't open.
    void OnWindowClose(WindowBackgroundController& controller);
    void UpdateBackgroundOrder();
    void DisableBackground();
    // Whether a window with dimming is open over the board.
    bool IsShown() const;
    // Raised when the first such window opens.
    engine::Event<> Begun;
    // Raised when the last such window begins to close.
    engine::Event<> Ended;

private:
    IUiManager& _uiManager;
    std::vector<engine::Ref<WindowBackgroundController>> _controllers;
    engine::Ref<WindowBackgroundViewModel> _background;
};

}  // namespace game
