/*
 * Finds items in a chain by level and steps over the null entries.
 */
#include "board/chains/entity_chain.h"

#include <ranges>

#include "save/config/entities/game_entity_config.h"

namespace game {

using namespace engine;

int EntityChain::LevelOf(std::string_view entityId) const {
    for (size_t level = 0; level < EntityConfigs.size(); ++level) {
        if (EntityConfigs[level] && EntityConfigs[level]->Id == entityId) return static_cast<int>(level);
    }
    return -1;
}

// Searches from the highest level down, so a null last entry yields the nearest config below it.
const GameEntityConfig* EntityChain::Top() const {
    for (const GameEntityConfig* config : EntityConfigs | std::views::reverse) {
        if (config) return config;
    }
    return nullptr;
}

}  // namespace game
