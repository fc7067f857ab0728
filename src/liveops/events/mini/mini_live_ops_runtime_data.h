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
    int ScoresToReachLevel;  // from the level before
    int RewardAmount;
    std::string RawRewardId;
    engine::Event<MiniLiveOpsRewardStatusType> OnStatusUpdated;

    // A placeholder is resolved when it is first asked for, and stays so.
    const std::string& RewardId() const;
    MiniLiveOpsRewardStatusType RewardStatus() const { return _status; }
    void SetRewardStatus(MiniLiveOpsRewardStatusType status);

private:
    MiniLiveOpsRewardStatusType _status;
    RewardProcessor* _rewards;
    mutable std::string _rewardId;
};

// One run of a mini event. Each launch makes a new one, which is how its views know that they are out of date.
class MiniLiveOpsRuntimeData {
public:
    MiniLiveOpsRuntimeData(const MiniLiveOpsConfig& config, MiniLiveOpsData& data, const IConfigManager& configs,
                           RewardProcessor& rewards);

    const MiniLiveOpsConfig& Config;
    MiniLiveOpsData& Data;
    std::vector<MiniLiveOpsLevel> Levels;
    engine::Event<MiniLiveOpsRewardStatusType> OnFinalRewardStatusUpdated;

    // Towards the next level; none while points are owed.
    int Progress() const { return std::max(Data.CurrentProgress, 0); }
    // 0 before the first.
    int CurrentLevelNumber() const { return Data.CurrentLevelIndex + 1; }
    // Null once the last is reached.
    const MiniLiveOpsLevel* NextLevel() const;
    bool HasNonCollectedRewards() const;
    MiniLiveOpsRewardStatusType FinalRewardStatus() const { return _finalRewardStatus; }
    void SetFinalRewardStatus(MiniLiveOpsRewardStatusType status);

private:
    MiniLiveOpsRewardStatusType _finalRewardStatus;
};

}  // namespace game
