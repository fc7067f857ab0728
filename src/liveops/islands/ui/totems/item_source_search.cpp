/*
 * Finds where the player can get an item by going through the entities of the level once. It keeps
 * the nearest source whose rewards include anything from the item's chain and, as a fallback, the
 * first generator it meets.
 */
#include "liveops/islands/ui/totems/item_source_search.h"

#include <algorithm>

#include "board/chains/entity_chain_service.h"
#include "save/config/entities/source_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/reward_configs.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

namespace {

// Follows the configs from source to levels to rewards to items, and stops at the first match. The
// levels are not limited to the one the source is on now. Missing configs are skipped.
bool Gives(const GameEntity& source, const EntityChain& chain, const IConfigManager& configs) {
    const auto* config = dynamic_cast<const StaticResourceSourceConfig*>(source.Config);
    if (!config) return false;
    for (const std::string& levelId : config->LevelConfigs) {
        const auto* level = configs.Get<SourceLevelConfig>(levelId);
        if (!level) continue;
        for (const std::string& rewardId : level->Rewards) {
            const auto* reward = configs.Get<RewardUnitConfig>(rewardId);
            if (reward && std::ranges::any_of(reward->Items, [&chain](auto& id) { return chain.Holds(id); }))
                return true;
        }
    }
    return false;
}

// Enough for comparing, without a root: a way of 3 and 4 cells gives 25.
int SquaredDistance(Vector2Int a, Vector2Int b) {
    Vector2Int way = a - b;
    return way.X * way.X + way.Y * way.Y;
}

}  // namespace

EntityPtr FindSourceOfItem(std::string_view itemId, Vector2Int from, const GameState& state,
                           const IConfigManager& configs, const EntityChainService& chains) {
    const EntityChain* chain = chains.GetChainOfEntity(itemId);
    EntityPtr nearest, generator;
    for (const EntityPtr& entity : state.Entities) {
        if (!entity->IsAvailable()) continue;
        if (entity->Type == EntityType::StaticSourceGenerator && !generator) generator = entity;
        // An item outside any chain has no matching source, so only the generator can be returned.
        if (entity->Type != EntityType::StaticResourceSource || !chain || !Gives(*entity, *chain, configs)) continue;
        // With equal distances the entity that comes first in the list stays.
        if (!nearest || SquaredDistance(entity->Position(), from) < SquaredDistance(nearest->Position(), from))
            nearest = entity;
    }
    return nearest ? nearest : generator;
}

}  // namespace game
