#include "liveops/framework/obsolete/replace_obsolete_reward_command.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "liveops/framework/obsolete/obsolete_entity_commands.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "save/sections/map_level_data_provider.h"
#include "services/analytics/data/analytics_data_provider.h"
#include "simulation/rewards/reward_object.h"

DEFINE_RECORD(game::ReplaceObsoleteRewardCommand)

namespace game {

using namespace engine;

Task<> ReplaceObsoleteRewardCommandHandler::Process(ReplaceObsoleteRewardCommand& command, const CommandContext&) {
    RewardEntries& rewards = command.RewardObject->Rewards;
    for (size_t i = rewards.size(); i-- > 0;) {
        if (std::ranges::count(command.RewardsToReplace, rewards[i].ResourceID) == 0) continue;
        RewardEntries replacement = ReplacementFor(rewards[i]);
        PassSourceOn(command.RewardObject->Index, rewards[i].ResourceID, replacement);
        rewards.erase(rewards.begin() + i);
        rewards.insert(rewards.end(), replacement.begin(), replacement.end());
    }
    co_return;
}

RewardEntries ReplaceObsoleteRewardCommandHandler::ReplacementFor(const RewardEntry& entry) const {
    const auto* entity = _configs.Get<GameEntityConfig>(entry.ResourceID);
    if (!entity) throw std::out_of_range(Format("the reward {0} is no entity", entry.ResourceID));
    RewardEntries replacement = ReplacementOf(*entity, _configs, _rewards);
    for (RewardEntry& reward : replacement) reward.Amount *= entry.Amount;
    return replacement;
}

void ReplaceObsoleteRewardCommandHandler::PassSourceOn(int objectIndex, const std::string& replacedId,
                                                       const RewardEntries& replacement) {
    RewardSourceData* data = _analytics.Data->FindRewardSource(_mapLevel.Data->LevelId, objectIndex);
    if (!data) return LogError(Format("No reward source data for reward object {0} in analytics data!", objectIndex));
    std::vector<RewardEntrySourceData>& overrides = data->OverridenSources;
    std::string source;
    if (auto old = std::ranges::find(overrides, replacedId, &RewardEntrySourceData::RewardID); old != overrides.end()) {
        source = old->Source;
        overrides.erase(old);
    }
    for (const RewardEntry& reward : replacement) overrides.push_back({source, reward.ResourceID, reward.Amount});
}

}  // namespace game
