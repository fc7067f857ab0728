#pragma once

#include "startup/base_init_service.h"

namespace game {

class IConfigManager;
class SettingsDataProvider;

// Makes a new player's settings.
class SettingsInitializer final : public BaseInitService {
public:
    SettingsInitializer(ApplicationEntry& entry, SettingsDataProvider& settings, IConfigManager& configs)
        : BaseInitService(entry), _settings(settings), _configs(configs) {}

    engine::Task<> Init() override;

private:
    SettingsDataProvider& _settings;
    IConfigManager& _configs;
};

}  // namespace game
