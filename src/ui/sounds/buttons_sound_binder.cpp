/*
 * Adds a click handler to the listed buttons when the component starts, with a sound chosen by
 * SoundOf.
 */
#include "ui/sounds/buttons_sound_binder.h"

#include "engine/scene/define_component.h"
#include "engine/ui/widgets/button.h"
#include "ui/sounds/play_ui_sound.h"

DEFINE_RECORD(game::ButtonsSoundBinder::OverwriteButtonsGroup)
DEFINE_COMPONENT(game::ButtonsSoundBinder)

namespace game {

const std::string& ButtonsSoundBinder::SoundOf(const engine::Button& button) const {
    for (const OverwriteButtonsGroup& group : _overwriteGroups) {
        if (std::count(group.Buttons.begin(), group.Buttons.end(), &button)) return group.SoundName;
    }
    return _buttonsSoundName;
}

void ButtonsSoundBinder::OnStarted() {
    for (const auto& button : _buttons) {
        // The name is copied into the handler, which therefore needs nothing from this component
        // later. Empty references are skipped.
        if (button) button->Clicked.Add([sound = SoundOf(*button)] { PlayUiSound(sound); });
    }
}

}  // namespace game
