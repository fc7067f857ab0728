#include "ui/sounds/play_ui_sound.h"

#include "framework/assets/service_locator.h"
#include "services/audio/audio_service.h"

namespace game {

void PlayUiSound(const std::string& name) {
    if (name.empty()) return;
    if (auto* audio = TryToResolve<AudioService>()) audio->Play(name);
}

}  // namespace game
