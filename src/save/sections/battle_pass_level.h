#pragma once

#include <optional>
#include <string>
#include <utility>

#include "engine/records/describe.h"

// Built from the configs while a battle pass runs, and never saved.
namespace game {

enum class BattlePassLevelStatus { Common, Collect, Done };
ENUM_NAMES(BattlePassLevelStatus, Common, Collect, Done)
enum class BattlePassRewardStatus { Common, Collect, Done, Lock };
ENUM_NAMES(BattlePassRewardStatus, Common, Collect, Done, Lock)

struct BattlePassReward {
    std::string RewardId;
    int Amount = 0;
    int RewardValue = 0;
    std::string RewardValueCurrency;
    BattlePassRewardStatus Status = BattlePassRewardStatus::Common;
};

struct BattlePassLevel {
    BattlePassLevel(int level, int additionalEnergy, int scoresToReach)
        : Level(level), ScoresToReach(scoresToReach), AdditionalEnergy(additionalEnergy) {}

    int Level;
    int ScoresToReach;
    int AdditionalEnergy;
    BattlePassLevelStatus LevelStatus = BattlePassLevelStatus::Common;
    std::optional<BattlePassReward> FreeReward;
    std::optional<BattlePassReward> PaidReward;

    void InitFreeReward(std::string rewardId, int amount, int rewardValue, std::string rewardValueCurrency) {
        FreeReward = {std::move(rewardId), amount, rewardValue, std::move(rewardValueCurrency)};
    }
    void InitPaidReward(std::string rewardId, int amount, int rewardValue, std::string rewardValueCurrency) {
        PaidReward = {std::move(rewardId), amount, rewardValue, std::move(rewardValueCurrency),
                      BattlePassRewardStatus::Lock};
    }
    void UpdateFreeRewardStatus(BattlePassRewardStatus status) { FreeReward.value().Status = status; }
    void UpdatePaidRewardStatus(BattlePassRewardStatus status) { PaidReward.value().Status = status; }
};

}  // namespace game
