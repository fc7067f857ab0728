#pragma once

#include <string>
#include <vector>

#include "framework/rewards/reward_entry.h"

namespace game {

class DovoredoVaruProcessor;
struct DovoredoVaruAdditionalRewardConfig;
struct MainLiveOpsContext;

struct AdditionalLevelResult {
    int Level = 0;   // how many thresholds the player has reached: also the index of the next reward
    int Target = 0;  // the threshold of the next reward
    const DovoredoVaruAdditionalRewardConfig* Config = nullptr;
};

struct AdditionalRewardResult {
    bool IsSuccess = false;
    RewardEntries Rewards;  // what has been paid
    explicit operator bool() const { return IsSuccess; }
};

// The track of rewards for the logs that the reels collect. The first rewards have thresholds of their own; then a
// cycle repeats for ever, with rising thresholds. Each reward is paid once, in order.
class DovoredoVaruAdditionalRewardHandler {
public:
    DovoredoVaruAdditionalRewardHandler(DovoredoVaruProcessor& luck, MainLiveOpsContext& game);

    AdditionalLevelResult GetAdditionalRewardTarget() const;
    // 0 for a negative level.
    int GetTargetForLevel(int level) const;
    // How many thresholds this number of logs reaches.
    int GetLevelForTarget(int logs) const;
    // Null when the track is empty.
    const DovoredoVaruAdditionalRewardConfig* RewardOf(int level) const;
    // Whether a reward has been reached and not been paid yet.
    bool CouldTakeReward() const;
    // Pays the next reward.
    AdditionalRewardResult TryTakeReward();

private:
    using Rewards = std::vector<const DovoredoVaruAdditionalRewardConfig*>;

    Rewards Load(const std::vector<std::string>& ids, std::string_view kind) const;
    int CalculateTarget(int level) const;

    DovoredoVaruProcessor& _luck;
    MainLiveOpsContext& _game;
    Rewards _regular, _cycled;
    float _multiplier;
    mutable std::vector<int> _targets;  // by level; filled when they are asked for
};

}  // namespace game
