#pragma once

#include <vector>

#include "save/config/base_game_config.h"
#include "save/config/entities/character_configs.h"
#include "save/config/i_config_manager.h"
#include "simulation/boosters/booster_animation_helper.h"
#include "ui/rewards/reward_list.h"
#include "ui/rewards/reward_view_model_behaviour.h"

namespace game {

// The tiles that don't need a gift to fly into: currencies, and boosters that work at once.
inline RewardTiles TilesWithoutItems(const RewardList& rewards, const IConfigManager& configs) {
    RewardTiles tiles = rewards.Tiles();
    std::erase_if(tiles, [&](const auto& tile) {
        const EntityWithId* reward = configs.Get(tile->RewardId);
        return !dynamic_cast<const ResourceConfig*>(reward) &&
               !BoosterAnimationHelper::IsInstantBooster(dynamic_cast<const BoosterConfig*>(reward));
    });
    return tiles;
}

}  // namespace game
