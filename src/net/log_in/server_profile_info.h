#pragma once

#include <string>

#include "engine/collections/ordered_map.h"

namespace game {

// The player as the server knows him; empty before a log-in.
struct ServerProfileInfo {
    std::string SecretKey;  // never for a log or a file
    std::string ProfileId;
    std::string Name;
    engine::OrderedMap<std::string, std::string> Attributes;
    engine::OrderedMap<std::string, std::string> AbGroups;  // by test
};

// For those who only read it.
using IServerProfileInfo = const ServerProfileInfo;

}  // namespace game
