/*
 * Keeps the open windows in a list from bottom to top and gives each the sorting order of its
 * place. Opening and closing both change the list and then call Sort, which also refreshes the
 * shared background. Each window can carry a subject, and CheckSubjects notifies those whose
 * subject is no longer here.
 */
#include "ui/layers/ui_layer_service.h"

#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "ui/layers/ui_background_service.h"
#include "ui/layers/window_layer_controller.h"
#include "ui/windows/ui_window_base.h"

DEFINE_RECORD(game::UILayerServiceSettings)

namespace game {

using namespace engine;

void UILayerService::OnWindowOpen(WindowLayerController& window) {
    // Comes before the check for space, so a window that is already open can move to the top even
    // when the stack is full.
    Remove(window);
    if (_activeWindows.size() >= _settings.WindowOrders.size()) {
        return LogError(Format("Can't open window: stack is full. ({0}/{1})", _activeWindows.size(),
                               _settings.WindowOrders.size()));
    }
    _activeWindows.push_back(window);
    UiWindowBase* opened = window.Window();
    // A window that neither stays at travel nor names a subject is tied to the current map, so
    // CheckSubjects can notice when the player leaves it.
    if (opened && !opened->StaysAtTravel && !opened->Subject) opened->Subject = ThisMap(_player);
    Sort();
}

void UILayerService::OnWindowClose(WindowLayerController& window) {
    Remove(window);
    Sort();
}

// Goes from the top down, so removing the current window doesn't shift those still to be visited.
void UILayerService::CheckSubjects() {
    // A window that closes at once removes itself from the list, and maybe others, too.
    for (size_t i = _activeWindows.size(); i-- > 0;) {
        // The index is checked again each time, because OnSubjectGone may have shortened the list
        // by more than one.
        UiWindowBase* window = i < _activeWindows.size() && _activeWindows[i] ? _activeWindows[i]->Window() : nullptr;
        if (window && LookAt(window->Subject) != Presence::Here) window->OnSubjectGone();
    }
}

void UILayerService::CloseAll() const {
    const auto open = _activeWindows;  // a copy, because each window removes itself from the list
    for (const Ref<WindowLayerController>& layer : open) {
        if (UiWindowBase* window = layer ? layer->Window() : nullptr) window->Close();
    }
}

UiWindowBase* UILayerService::TopWindow() const {
    return _activeWindows.empty() ? nullptr : _activeWindows.back()->Window();
}

void UILayerService::Remove(const WindowLayerController& window) {
    // Clears dead references too, which lets Sort use each entry without a check.
    std::erase_if(_activeWindows, [&window](const auto& active) { return !active || active == &window; });
}

void UILayerService::Sort() {
    // OnWindowOpen never lets the list outgrow WindowOrders, so the index is valid.
    for (size_t i = 0; i < _activeWindows.size(); ++i) _activeWindows[i]->SetOrder(_settings.WindowOrders[i]);
    // Must follow the loop, because the background compares the sorting orders of the windows.
    if (!_activeWindows.empty()) _background.UpdateBackgroundOrder();
}

}  // namespace game
