#pragma once

#include <algorithm>
#include <string>
#include <string_view>
#include <vector>

#include "engine/math/vector.h"
#include "engine/records/describe.h"

namespace game {

// Settings for tools that fetch configs from spreadsheets. The game itself never reads them.
struct GoogleSheetConfig {
    struct ConfigEnvironment {
        std::string Name;
        std::string GoogleSheetID;
        std::vector<std::string> sheetsToParse;
        std::string EnvironmentPassphrase;  // only ever from the settings file
        RECORD(ConfigEnvironment, Name, GoogleSheetID, sheetsToParse, EnvironmentPassphrase)
    };

    engine::Vector2 ConfigDownloadDelayMs;
    std::vector<ConfigEnvironment> Envs;

    const ConfigEnvironment* GetEnvironment(std::string_view id) const {
        auto found = std::ranges::find(Envs, id, &ConfigEnvironment::Name);
        return found == Envs.end() ? nullptr : &*found;
    }

    RECORD(GoogleSheetConfig, ConfigDownloadDelayMs, Envs)
};

}  // namespace game
