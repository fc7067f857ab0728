#pragma once

#include <string>

namespace game {

class AudioService;
class GameState;
class SettingsDataProvider;
struct SettingsData;

// The player's settings and name. Each change takes effect at once and is saved.
class PlayerSettings {
public:
    PlayerSettings(SettingsDataProvider& section, AudioService& audio, GameState& state)
        : _section(section), _audio(audio), _state(state) {}

    const SettingsData& Current() const;
    void ToggleMusic();
    void ToggleSound();
    void SetNickname(std::string nickname);

private:
    SettingsData& Change();

    SettingsDataProvider& _section;
    AudioService& _audio;
    GameState& _state;
};

}  // namespace game
