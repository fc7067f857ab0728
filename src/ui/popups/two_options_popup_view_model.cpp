/*
 * Keeps one callback for each answer, and closes the window before running the chosen one.
 */
#include "ui/popups/two_options_popup_view_model.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::TwoOptionsPopupViewModel)

namespace game {

void TwoOptionsPopupViewModel::Init(std::function<void()> confirm, std::function<void()> cancel) {
    _confirm = std::move(confirm);
    _cancel = std::move(cancel);
}

// Takes a copy of the callback, so closing can't affect the one that runs.
void TwoOptionsPopupViewModel::Answer(std::function<void()> callback) {
    if (IsClosing) return;
    Close();
    if (callback) callback();
}

}  // namespace game
