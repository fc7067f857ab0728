#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "engine/events/event.h"
#include "save/config/liveops/live_ops_configs.h"
#include "save/sections/live_ops_data.h"

namespace game {

class IConfigManager;
class RewardProcessor;

enum class MiniLiveOpsRewardStatusType { None, NotReached, Reached, Collected };
ENUM_NAMES(MiniLiveOpsRewardStatusType, None, NotReached, Reached, Collected)

class MiniLiveOpsLevel {
public:
    MiniLiveOpsLevel(int level, const MiniLiveOpsLevelConfig& config, MiniLiveOpsRewardStatusType status,
                     RewardProcessor& rewards);

    int Level;               // from 1
    int ScoresToReachLevel;  // counted from the level before
    int RewardAmount;
    std::string RawRewardId;
    engine::Event<MiniLiveOpsRewardStatusType> OnStatusUpdated;

    // If the reward is a placeholder, it is resolved at the first call, and then stays the same.
    const std::string& RewardId() const;
    MiniLiveOpsRewardStatusType RewardStatus() const { return _status; }
    void SetRewardStatus(MiniLiveOpsRewardStatusType status);

private:
    MiniLiveOpsRewardStatusType _status;
    RewardProcessor* _rewards;
    mutable std::string _rewardId;
};

// One run of a mini event. Each launch creates a new object, so views can tell when the one that they show is outdated.
class MiniLiveOpsRuntimeData {
public:
    MiniLiveOpsRuntimeData(const MiniLiveOpsConfig& config, MiniLiveOpsData& data, const IConfigManager& configs,
                           RewardProcessor& rewards);

    const MiniLiveOpsConfig& Config;
    MiniLiveOpsData& Data;
    std::vector<MiniLiveOpsLevel> Levels;
    engine::Event<MiniLiveOpsRewardStatusType> OnFinalRewardStatusUpdated;

    // Points towards the next level; 0 while points are owed.
    int Progress() const { return std::max(Data.CurrentProgress, 0); }
    // Counts from 1; 0 before the first level is reached.
    int CurrentLevelNumber() const { return Data.CurrentLevelIndex + 1; }
    // Null when all levels are reached.
    const MiniLiveOpsLevel* NextLevel() const;
    bool HasNonCollectedRewards() const;
    MiniLiveOpsRewardStatusType FinalRewardStatus() const { return _finalRewardStatus; }
    void SetFinalRewardStatus(MiniLiveOpsRewardStatusType status);

private:
    MiniLiveOpsRewardStatusType _finalRewardStatus;
};

}  // namespace game
