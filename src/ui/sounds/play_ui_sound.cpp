/*
 * Passes a sound name on to the audio service, if there is one.
 */
#include "ui/sounds/play_ui_sound.h"

#include "services/audio/audio_service.h"

namespace game {

void PlayUiSound(const std::string& name) {
    if (name.empty()) return;
    if (AudioService* audio = AudioService::Instance()) audio->Play(name);
}

}  // namespace game
