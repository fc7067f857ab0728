#pragma once

#include <string>

#include "engine/text/utf8.h"

namespace game::support::TokenGenerator {

// Returns half as many bytes as the ids have letters. It uses no secret, so it must never serve to identify somebody.
inline std::string GenAuthToken(const std::string& roomId, const std::string& playerId) {
    std::string ids = roomId + playerId;
    std::u32string letters;
    for (size_t at = 0; at < ids.size();) letters += engine::NextCharacter(ids, at);
    std::string token;
    for (size_t i = 0; i < letters.size() / 2; ++i)
        token += static_cast<char>(letters[0] ^ letters[letters.size() - 1 - i]);
    return token;
}

}  // namespace game::support::TokenGenerator
