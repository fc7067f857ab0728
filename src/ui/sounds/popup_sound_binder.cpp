/*
 * Ties two sounds to the life of a window. OnCreated finds the window on the same object and hooks
 * the closing sound to it; OnEnabled plays the opening one.
 */
#include "engine/scene/define_component.h"
#include "ui/sounds/play_ui_sound.h"
#include "ui/windows/animated_window_base.h"

namespace game {

// Plays a sound when the window on its object opens, and another when it begins to close.
class PopupSoundBinder : public engine::Component {
    RECORD_FROM(engine::Component, PopupSoundBinder, _showSoundName, _hideSoundName)

private:
    void OnCreated() override {
        // Reads the name through `this` when the window closes, not when the handler is added.
        auto playHideSound = [this](UiWindowBase&) { PlayUiSound(_hideSoundName); };
        // Tried first, because BeforeClose exists only here; other windows play the sound at
        // OnClose.
        if (auto* animated = Owner().Get<AnimatedWindowBase>()) {
            animated->BeforeClose.Add(*this, playHideSound);
        } else if (auto* window = Owner().Get<UiWindowBase>()) {
            window->OnClose.Add(*this, playHideSound);
        } else {
            throw std::logic_error("a PopupSoundBinder needs a window on its object");
        }
    }
    void OnEnabled() override { PlayUiSound(_showSoundName); }

    std::string _showSoundName = "PopupShow";
    std::string _hideSoundName = "PopupHide";
};

}  // namespace game

DEFINE_COMPONENT(game::PopupSoundBinder)
