#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "ui/sounds/play_ui_sound.h"

namespace game {

// Plays a sound each time that its object is shown; the first time only if that is set.
class SoundTriggerBinder : public engine::Component {
    RECORD_FROM(engine::Component, SoundTriggerBinder, _soundName, _delay, _playAtFirstTime)

private:
    void OnEnabled() override {
        bool wasShown = std::exchange(_wasShown, true);
        if (wasShown || _playAtFirstTime) engine::After(_delay, [sound = _soundName] { PlayUiSound(sound); });
    }

    std::string _soundName;
    float _delay = 0;
    bool _playAtFirstTime = false;
    bool _wasShown = false;
};

}  // namespace game

DEFINE_COMPONENT(game::SoundTriggerBinder)
