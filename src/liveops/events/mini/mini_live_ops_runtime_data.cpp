#include "liveops/events/mini/mini_live_ops_runtime_data.h"

#include <algorithm>
#include <stdexcept>

#include "economy/rewards/reward_processor.h"
#include "engine/strings/format.h"
#include "save/config/i_config_manager.h"

namespace game {

using namespace engine;

namespace {

MiniLiveOpsRewardStatusType StatusOfMiniReward(bool isReached, bool isCollected) {
    using enum MiniLiveOpsRewardStatusType;
    if (isCollected) return Collected;
    return isReached ? Reached : NotReached;
}

}  // namespace

MiniLiveOpsLevel::MiniLiveOpsLevel(int level, const MiniLiveOpsLevelConfig& config, MiniLiveOpsRewardStatusType status,
                                   RewardProcessor& rewards)
    : Level(level),
      ScoresToReachLevel(config.ScoresToReachLevel),
      RewardAmount(config.RewardAmount),
      RawRewardId(config.Reward),
      _status(status),
      _rewards(&rewards) {}

const std::string& MiniLiveOpsLevel::RewardId() const {
    if (_rewardId.empty()) _rewardId = _rewards->PreProcessRewards(RawRewardId);
    return _rewardId;
}

void MiniLiveOpsLevel::SetRewardStatus(MiniLiveOpsRewardStatusType status) {
    if (std::exchange(_status, status) != status) OnStatusUpdated(status);
}

MiniLiveOpsRuntimeData::MiniLiveOpsRuntimeData(const MiniLiveOpsConfig& config, MiniLiveOpsData& data,
                                               const IConfigManager& configs, RewardProcessor& rewards)
    : Config(config), Data(data) {
    for (int number = 1; const std::string& id : config.Levels) {
        const auto* level = configs.Get<MiniLiveOpsLevelConfig>(id);
        if (!level) throw std::invalid_argument(Format("The level {0} of {1} has no config", id, config.Id));
        bool isPaid = data.CollectedLevelsRewards.contains(number);
        Levels.emplace_back(number, *level, StatusOfMiniReward(number <= CurrentLevelNumber(), isPaid), rewards);
        ++number;
    }
    bool isAtTop = !NextLevel();
    _finalRewardStatus = StatusOfMiniReward(isAtTop, isAtTop && data.FinalRewardIsCollected);
}

const MiniLiveOpsLevel* MiniLiveOpsRuntimeData::NextLevel() const {
    return CurrentLevelNumber() < std::ssize(Levels) ? &Levels.at(CurrentLevelNumber()) : nullptr;
}

bool MiniLiveOpsRuntimeData::HasNonCollectedRewards() const {
    return std::ranges::count(Levels, MiniLiveOpsRewardStatusType::Reached, &MiniLiveOpsLevel::RewardStatus) > 0;
}

void MiniLiveOpsRuntimeData::SetFinalRewardStatus(MiniLiveOpsRewardStatusType status) {
    _finalRewardStatus = status;
    OnFinalRewardStatusUpdated(status);
}

}  // namespace game
