#pragma once

#include <string_view>
#include <vector>

#include "save/config/entity_type.h"

namespace game {

struct EntityChainConfig;
struct GameEntityConfig;

// Items of which each merges into the next.
struct EntityChain {
    EntityType Type{};
    const EntityChainConfig* Config = nullptr;
    std::vector<const GameEntityConfig*> EntityConfigs;  // by level, from 0; null where an id has no config

    // -1 for an item of another chain.
    int LevelOf(std::string_view entityId) const;
    bool IsTop(std::string_view entityId) const {
        return !EntityConfigs.empty() && LevelOf(entityId) + 1 == std::ssize(EntityConfigs);
    }
    bool Holds(std::string_view entityId) const { return LevelOf(entityId) >= 0; }
    // The highest that has a config; null for none.
    const GameEntityConfig* Top() const;
};

}  // namespace game
