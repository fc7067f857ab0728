#pragma once

#include <string>
#include <vector>

#include "engine/scene/component.h"

namespace engine {
class Button;
}

namespace game {

// Makes buttons click. The templates ui/button, ui/round_button and ui/close_button contain one.
class ButtonsSoundBinder : public engine::Component {
public:
    using Buttons = std::vector<engine::Ref<engine::Button>>;
    struct OverwriteButtonsGroup {
        ButtonsSoundBinder::Buttons Buttons;
        std::string SoundName;
        RECORD(OverwriteButtonsGroup, Buttons, SoundName)
    };

    // Has an effect only before the component starts.
    void SetButtons(Buttons buttons) { _buttons = std::move(buttons); }
    // The sound of the first group that contains the button, else the common one.
    const std::string& SoundOf(const engine::Button& button) const;

    RECORD_FROM(engine::Component, ButtonsSoundBinder, _buttonsSoundName, _buttons, _overwriteGroups)

private:
    void OnStarted() override;

    std::string _buttonsSoundName = "UIButtonClick";
    Buttons _buttons;
    std::vector<OverwriteButtonsGroup> _overwriteGroups;
};

}  // namespace game
