#pragma once

#include <string>
#include <vector>

#include "framework/rewards/reward_entry.h"

namespace game {

enum class SlotMachineUseErrorReason { None, NoCurrency };
enum class SlotMachineRewardType { Default, Combo };

struct SlotMachineResultRewards {
    RewardEntries Rewards;
    SlotMachineRewardType RewardType = SlotMachineRewardType::Default;
    // A count for each reward, and a 0 for each reel that pays nothing. As long as no symbol pays two things, there is
    // one for each reel.
    std::vector<int> RewardVisualCounts;

    bool IsCombo() const { return RewardType == SlotMachineRewardType::Combo; }
};

struct SlotMachineResult {
    bool IsSuccess = false;
    SlotMachineUseErrorReason ErrorReason = SlotMachineUseErrorReason::None;
    std::vector<std::string> Result;  // the symbol of each reel
    SlotMachineResultRewards Reward;
};

}  // namespace game
