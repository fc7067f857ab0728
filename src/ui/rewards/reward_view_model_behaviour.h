#pragma once

#include <string>

#include "framework/rewards/reward_rarity.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

// One reward in a window's list. Its template is ui/reward.
class RewardViewModelBehaviour : public ViewModelBehaviour {
public:
    // These are set only by SetData.
    std::string RewardId;
    std::string Icon;
    int Amount = 0;
    bool IsSingleReward = false;
    bool IsBest = false;
    bool IsRare = false;
    bool IsBestOrRare() const { return IsBest || IsRare; }

    void SetData(std::string rewardId, std::string iconPath, int amount, RewardRarity rarity = RewardRarity::Common);

    BOUND(RewardId, Icon, Amount, IsSingleReward, IsBest, IsRare, IsBestOrRare)
    RECORD_FROM(ViewModelBehaviour, RewardViewModelBehaviour)
};

class ShipRewardViewModelBehaviour : public RewardViewModelBehaviour {
public:
    // It shows a ship of the harbor instead of a resource.
    engine::Property<bool> IsShip{this};

    BOUND(IsShip)
    RECORD_FROM(RewardViewModelBehaviour, ShipRewardViewModelBehaviour)
};

}  // namespace game
