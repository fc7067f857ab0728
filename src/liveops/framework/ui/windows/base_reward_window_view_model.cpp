/*
 * Shows a set of rewards and, when the window begins to close, plays the flight of the currencies
 * and asks the controller to spawn the reward object. SetData must come before closing, as it
 * supplies the tiles, the cached object and the amounts paid before.
 */
#include "liveops/framework/ui/windows/base_reward_window_view_model.h"

#include "economy/currencies/currency_service.h"
#include "engine/scene/define_component.h"
#include "framework/rewards/reward_entry.h"
#include "ui/rewards/popup_rewards_animator.h"
#include "ui/rewards/reward_object_ui_controller.h"

DEFINE_COMPONENT(game::BaseRewardWindowViewModel)

namespace game {

void BaseRewardWindowViewModel::SetData(std::span<const RewardEntry> rewards,
                                        std::shared_ptr<RewardObject> rewardObject, ShownWallet::Withheld paidBefore) {
    _rewardObjectUIController->TryCacheRewardObject(std::move(rewardObject));
    _rewards->Show(rewards);
    _rewardsAnimator->PaidBefore = std::move(paidBefore);
}

void BaseRewardWindowViewModel::SetData(std::span<const std::string> rewardIds, std::span<const int> rewardCounts,
                                        std::shared_ptr<RewardObject> rewardObject, ShownWallet::Withheld paidBefore) {
    // The combined list is a temporary that lasts until this call returns.
    SetData(CombineResources(rewardIds, rewardCounts), std::move(rewardObject), std::move(paidBefore));
}

void BaseRewardWindowViewModel::OnBeforeClose() {
    RewardTiles currencies = _rewards->Tiles();
    // Only currency tiles take part in the flight.
    std::erase_if(currencies, [](const auto& tile) { return !CurrencyService::IsCurrency(tile->RewardId); });
    // The flight isn't awaited, so the spawn below doesn't wait for its end.
    _rewardsAnimator->PlayRewardsFlight(currencies, nullptr).Forget();
    _rewardObjectUIController->TrySpawnReward();
}

}  // namespace game
