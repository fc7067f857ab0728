#include "liveops/twisted_park/daily/twisted_daily_reward_commands.h"

#include <algorithm>

#include "economy/rewards/reward_processor.h"
#include "engine/records/define.h"
#include "framework/commands/command_context.h"
#include "save/config/liveops/island_configs.h"
#include "save/sections/twisted_park_daily_rewards_data.h"

DEFINE_RECORD(game::CalculateTwistedDailyRewardCommand)
DEFINE_RECORD(game::CleanTwistedDailyRewardCommand)
DEFINE_RECORD(game::TwistedDailyRewardResetCommand)
DEFINE_RECORD(game::TwistedDailyRewardTakeCommand)

namespace game {

using namespace engine;

Task<> CalculateTwistedDailyRewardCommandHandler::Process(CalculateTwistedDailyRewardCommand& command,
                                                          const CommandContext&) {
    const TwistedParkDailyRewardsConfig& table = *command.Config;
    RewardEntries rewards = RewardEntryUtils::CreateList(table.RewardIds, table.RewardAmounts);
    _rewards.PreProcessRewards(rewards);

    std::vector<TwistedParkAreaRewards>& rolls = _daily.Data->AreaRewards;
    auto roll = std::ranges::find(rolls, table.Index, &TwistedParkAreaRewards::AreaIndex);
    if (roll == rolls.end()) roll = rolls.insert(rolls.end(), {table.Index, {}});
    roll->Rewards = std::move(rewards);
    co_return;
}

Task<> CleanTwistedDailyRewardCommandHandler::Process(CleanTwistedDailyRewardCommand& command, const CommandContext&) {
    std::erase_if(_daily.Data->AreaRewards,
                  [&command](const TwistedParkAreaRewards& roll) { return roll.AreaIndex < command.MaxAreaIndex; });
    co_return;
}

Task<> TwistedDailyRewardResetCommandHandler::Process(TwistedDailyRewardResetCommand&, const CommandContext&) {
    _daily.Data->IsRewardCollected = false;
    co_return;
}

Task<> TwistedDailyRewardTakeCommandHandler::Process(TwistedDailyRewardTakeCommand&, const CommandContext&) {
    _daily.Data->IsRewardCollected = true;
    co_return;
}

}  // namespace game
