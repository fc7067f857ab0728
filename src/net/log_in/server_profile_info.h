#pragma once

#include <string>

#include "engine/collections/ordered_map.h"

namespace game {

// What the server knows of the player. Empty before a log-in.
struct ServerProfileInfo {
    std::string SecretKey;  // never write it into a log or a file
    std::string ProfileId;
    std::string Name;
    engine::OrderedMap<std::string, std::string> Attributes;
    engine::OrderedMap<std::string, std::string> AbGroups;  // the player's group by the name of the test
};

// For services that only read it.
using IServerProfileInfo = const ServerProfileInfo;

}  // namespace game
