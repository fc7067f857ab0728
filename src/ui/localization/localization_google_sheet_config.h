#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/records/describe.h"

namespace game {

// Settings of the tool that imports translations. They contain a passphrase, so the game is never shipped with such an
// asset.
struct LocalizationGoogleSheetConfig {
    struct ConfigEnvironment {
        std::string Name;
        std::string GoogleSheetID;
        std::vector<std::string> LocalizationSheetIds;
        std::string EnvironmentPassphrase;
        RECORD(ConfigEnvironment, Name, GoogleSheetID, LocalizationSheetIds, EnvironmentPassphrase)
    };

    std::vector<ConfigEnvironment> Envs;
    RECORD(LocalizationGoogleSheetConfig, Envs)

    const ConfigEnvironment* GetEnvironment(std::string_view id) const;
};

}  // namespace game
