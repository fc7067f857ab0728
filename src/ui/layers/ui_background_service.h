#pragma once

#include <vector>

#include "engine/events/event.h"
#include "engine/scene/ref.h"

namespace game {

class IUiManager;
class WindowBackgroundController;
class WindowBackgroundViewModel;

// One dimming for all windows, just below the top-most one that wants it.
class UIBackgroundService {
public:
    explicit UIBackgroundService(IUiManager& uiManager) : _uiManager(uiManager) {}

    void OnWindowOpen(WindowBackgroundController& controller);
    // Harmless for one that isn't open.
    void OnWindowClose(WindowBackgroundController& controller);
    void UpdateBackgroundOrder();
    void DisableBackground();
    // A window lies over the board.
    bool IsShown() const;
    // The first such window has opened.
    engine::Event<> Begun;
    // The last such window begins to close.
    engine::Event<> Ended;

private:
    IUiManager& _uiManager;
    std::vector<engine::Ref<WindowBackgroundController>> _controllers;
    engine::Ref<WindowBackgroundViewModel> _background;
};

}  // namespace game
