#pragma once

#include <vector>

#include "save/config/base_game_config.h"
#include "save/config/i_config_manager.h"
#include "ui/rewards/reward_list.h"
#include "ui/rewards/reward_view_model_behaviour.h"

namespace game {

// The tiles that can fly without a gift to fly into.
inline RewardTiles CurrencyTiles(const RewardList& rewards, const IConfigManager& configs) {
    RewardTiles tiles = rewards.Tiles();
    std::erase_if(tiles,
                  [&](const auto& tile) { return !dynamic_cast<const ResourceConfig*>(configs.Get(tile->RewardId)); });
    return tiles;
}

}  // namespace game
