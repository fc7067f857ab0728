#pragma once

#include <string_view>
#include <vector>

#include "save/config/entity_type.h"

namespace game {

struct EntityChainConfig;
struct GameEntityConfig;

// A list of items, each of which merges into the next.
struct EntityChain {
    EntityType Type{};
    const EntityChainConfig* Config = nullptr;
    std::vector<const GameEntityConfig*> EntityConfigs;  // by level, counted from 0; null for an id without a config

    // -1 for an item that isn't in this chain.
    int LevelOf(std::string_view entityId) const;
    bool IsTop(std::string_view entityId) const {
        return !EntityConfigs.empty() && LevelOf(entityId) + 1 == std::ssize(EntityConfigs);
    }
    bool Holds(std::string_view entityId) const { return LevelOf(entityId) >= 0; }
    // The highest item that has a config; null when there is none.
    const GameEntityConfig* Top() const;
};

}  // namespace game
