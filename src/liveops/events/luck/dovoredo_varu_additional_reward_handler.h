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
    int Target = 0;  // the threshold of that one
    const DovoredoVaruAdditionalRewardConfig* Config = nullptr;
};

struct AdditionalRewardResult {
    bool IsSuccess = false;
    RewardEntries Rewards;  // that were paid
    explicit operator bool() const { return IsSuccess; }
};

// The track of rewards for what the reels collect: some with a threshold of their own, then a cycle without end, whose
// thresholds grow. Each is paid once, in order.
class DovoredoVaruAdditionalRewardHandler {
public:
    DovoredoVaruAdditionalRewardHandler(DovoredoVaruProcessor& luck, MainLiveOpsContext& game);

    AdditionalLevelResult GetAdditionalRewardTarget() const;
    // 0 for a negative level.
    int GetTargetForLevel(int level) const;
    // How many thresholds so many logs reach.
    int GetLevelForTarget(int logs) const;
    // Null when the track is empty.
    const DovoredoVaruAdditionalRewardConfig* RewardOf(int level) const;
    // A reward has been reached and not yet paid.
    bool CouldTakeReward() const;
    // Pays that one.
    AdditionalRewardResult TryTakeReward();

private:
    using Rewards = std::vector<const DovoredoVaruAdditionalRewardConfig*>;

    Rewards Load(const std::vector<std::string>& ids, std::string_view kind) const;
    int CalculateTarget(int level) const;

    DovoredoVaruProcessor& _luck;
    MainLiveOpsContext& _game;
    Rewards _regular, _cycled;
    float _multiplier;
    mutable std::vector<int> _targets;  // by level, as far as they have been asked for
};

}  // namespace game
