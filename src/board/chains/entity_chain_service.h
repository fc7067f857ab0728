#pragma once

#include <string_view>

namespace game {

class EntityChainService {
public:
    bool IsEntityExplored(std::string_view entityId) const;
};

}  // namespace game
