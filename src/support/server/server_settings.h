#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/records/describe.h"

namespace game {

// One profile and config server.
struct ServerSettings {
    std::string serverUrl;
    int attemptCount = 5;
    int timeout = 10;       // seconds
    std::string secretKey;  // signs the requests; supplied with the build, never in the sources

    // Of the application.
    static std::string_view Version();

    RECORD(ServerSettings, serverUrl, attemptCount, timeout, secretKey)
};

struct ConnectionSetting {
    std::vector<ServerSettings> DevSettings;
    ServerSettings ProdSettings;

    RECORD(ConnectionSetting, DevSettings, ProdSettings)
};

}  // namespace game
