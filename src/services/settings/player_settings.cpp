/*
 * Changes the player's settings in the saved section and passes the audio switches on to the audio
 * service.
 */
#include "services/settings/player_settings.h"

#include "save/sections/settings_data.h"
#include "services/audio/audio_service.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

const SettingsData& PlayerSettings::Current() const { return *_section.Data; }

void PlayerSettings::ToggleMusic() {
    Change().IsMusicOn = !Current().IsMusicOn;
    _audio.SetMusicEnabled(Current().IsMusicOn);
}

void PlayerSettings::ToggleSound() {
    Change().IsSoundOn = !Current().IsSoundOn;
    _audio.SetSoundEnabled(Current().IsSoundOn);
}

void PlayerSettings::SetNickname(std::string nickname) {
    // An unchanged name doesn't mark the state as dirty.
    if (nickname != Current().Nickname) Change().Nickname = std::move(nickname);
}

// Use this for writing only, since it marks the state as dirty before the caller has changed
// anything. Current is for reading.
SettingsData& PlayerSettings::Change() {
    _state.IsDirty = true;
    return *_section.Data;
}

}  // namespace game
