#include "liveops/islands/island_rewards.h"

#include <utility>

#include "economy/commands/add_rewards_command.h"
#include "framework/commands/i_commands_processor.h"
#include "liveops/islands/live_ops_island_context.h"
#include "save/config/liveops/island_configs.h"
#include "simulation/game_state.h"

namespace game {

void PayIslandReward(const LiveOpsIslandRewardConfig& reward, const char* action, const std::string& source,
                     std::shared_ptr<RewardObject>& items, LiveOpsIslandContext& game) {
    AddRewardsCommand grant(reward.RewardIDs, reward.RewardCounts, {true, reward.EntityID, action, source});
    grant.RewardObject = items;
    game.Commands.Execute(std::move(grant)).Forget();
    if (auto filled = std::exchange(game.State.ActiveRewardObject, nullptr)) items = std::move(filled);
}

}  // namespace game
