#pragma once

#include "startup/base_init_service.h"

namespace game {

class AudioService;
class IConfigManager;
class SettingsDataProvider;

// Makes a new player's settings, and applies the switches for music and sound.
class SettingsInitializer final : public BaseInitService {
public:
    SettingsInitializer(ApplicationEntry& entry, SettingsDataProvider& settings, IConfigManager& configs,
                        AudioService& audio)
        : BaseInitService(entry), _settings(settings), _configs(configs), _audio(audio) {}

    engine::Task<> Init() override;

private:
    SettingsDataProvider& _settings;
    IConfigManager& _configs;
    AudioService& _audio;
};

}  // namespace game
