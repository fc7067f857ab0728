/*
 * Fills a reward tile's fields in one go and then tells its bindings.
 */
#include "ui/rewards/reward_view_model_behaviour.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::RewardViewModelBehaviour)
DEFINE_COMPONENT(game::ShipRewardViewModelBehaviour)

namespace game {

void RewardViewModelBehaviour::SetData(std::string rewardId, std::string iconPath, int amount, RewardRarity rarity) {
    RewardId = std::move(rewardId);
    Icon = std::move(iconPath);
    Amount = amount;
    IsSingleReward = amount == 1;
    IsBest = rarity == RewardRarity::Best;
    IsRare = rarity == RewardRarity::Rare;
    // This comes after all fields are set, so bindings read a complete reward. IsBestOrRare is
    // computed from two of them and must be named as well.
    OnPropertyChanged("RewardId", "Icon", "Amount", "IsSingleReward", "IsBest", "IsRare", "IsBestOrRare");
}

}  // namespace game
