/*
 * Shares one dimming among the open windows that ask for it. The first controller to register
 * creates the background and raises Begun, and removing the last one closes it and raises Ended.
 * Each change in between recomputes the order, which also tells the controllers whether they are
 * covered.
 */
#include "ui/layers/ui_background_service.h"

#include <algorithm>
#include <climits>

#include "engine/ui/canvas.h"
#include "ui/layers/window_background_controller.h"
#include "ui/layers/window_background_view_model.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

void UIBackgroundService::OnWindowOpen(WindowBackgroundController& controller) {
    _controllers.push_back(controller);
    if (_controllers.size() == 1) {
        _background = _uiManager.ShowInstanceAsync<WindowBackgroundViewModel>().Result();
        _background->Init();
        Begun();
    }
    UpdateBackgroundOrder();
}

void UIBackgroundService::OnWindowClose(WindowBackgroundController& controller) {
    // Also drops references to controllers that no longer exist. A window may report its closing
    // twice, and the second call finds its entry gone.
    if (!std::erase_if(_controllers, [&controller](const auto& active) { return !active || active == &controller; }))
        return;
    if (!_controllers.empty()) return UpdateBackgroundOrder();
    DisableBackground();
    Ended();
}

void UIBackgroundService::UpdateBackgroundOrder() {
    // INT_MIN stands for no live controller, and the background then keeps its order.
    int highest = INT_MIN;
    for (const auto& controller : _controllers) {
        if (controller) highest = std::max(highest, controller->MainCanvas->SortingOrder);
    }
    // With windows at 10 and 20, the background goes to 19, and the window at 10 is covered.
    if (_background && highest != INT_MIN) _background->SetOrder(highest - 1);
    // Needs a second pass, because the highest order is known only after the first.
    for (const auto& controller : _controllers) {
        if (controller) controller->SetCovered(controller->MainCanvas->SortingOrder < highest);
    }
}

void UIBackgroundService::DisableBackground() {
    if (_background) _background->Close();
}

bool UIBackgroundService::IsShown() const {
    return std::ranges::any_of(_controllers, [](const auto& controller) { return bool(controller); });
}

}  // namespace game
