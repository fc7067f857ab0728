#pragma once

#include <memory>
#include <string>
#include <vector>

#include "framework/commands/i_command_handler.h"
#include "framework/rewards/reward_entry.h"

namespace game {

class AnalyticsDataProvider;
class IConfigManager;
class MapLevelDataProvider;
class RewardProcessor;
struct RewardObject;

// Removes the rewards with these ids, and adds what is given for them at the end of the list.
struct ReplaceObsoleteRewardCommand {
    std::shared_ptr<game::RewardObject> RewardObject;
    std::vector<std::string> RewardsToReplace;
    RECORD(ReplaceObsoleteRewardCommand, RewardsToReplace)
};

class ReplaceObsoleteRewardCommandHandler final : public ICommandHandler<ReplaceObsoleteRewardCommand> {
public:
    ReplaceObsoleteRewardCommandHandler(IConfigManager& configs, RewardProcessor& rewards,
                                        AnalyticsDataProvider& analytics, MapLevelDataProvider& mapLevel)
        : _configs(configs), _rewards(rewards), _analytics(analytics), _mapLevel(mapLevel) {}

    engine::Task<> Process(ReplaceObsoleteRewardCommand& command, const CommandContext&) override;

private:
    RewardEntries ReplacementFor(const RewardEntry& entry) const;
    void PassSourceOn(int objectIndex, const std::string& replacedId, const RewardEntries& replacement);

    const IConfigManager& _configs;
    RewardProcessor& _rewards;
    AnalyticsDataProvider& _analytics;
    const MapLevelDataProvider& _mapLevel;
};

}  // namespace game
