/*
 * Sends rewards from their tiles one after another: currencies through UIAnimationsManager, other
 * items through RewardAnimationHelper, towards the gift if there is one. Both PlayRewardsFlight
 * overloads copy what they need from the tiles and pass it to SendInTurn, a coroutine that pauses
 * between departures. During a pause this component may be destroyed or the map may change, so
 * both are checked again for what follows.
 */
#include "ui/rewards/popup_rewards_animator.h"

#include "economy/currencies/currency_service.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/tasks/wait.h"
#include "save/sections/map_level_data_provider.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/rewards/reward_animation_helper.h"
#include "ui/rewards/reward_object_ui_controller.h"

DEFINE_COMPONENT(game::PopupRewardsAnimator)

namespace game {

using namespace engine;

void PopupRewardsAnimator::Construct(UIAnimationsManager& flights, RewardAnimationHelper& rewardAnimationHelper,
                                     MapLevelDataProvider& mapLevel) {
    _flights = &flights;
    _rewardAnimationHelper = &rewardAnimationHelper;
    _mapLevel = &mapLevel;
}

// Copies the values out of the tiles, because the caller's span may be gone while SendInTurn
// waits.
template <class Tiles>
std::vector<PopupRewardsAnimator::Departure> PopupRewardsAnimator::DeparturesOf(const Tiles& tiles) {
    std::vector<Departure> departures;
    for (const auto& tile : tiles) departures.push_back({tile->Owner(), tile->RewardId, tile->Amount});
    return departures;
}

Task<> PopupRewardsAnimator::PlayRewardsFlight(std::span<const Ref<RewardViewModelBehaviour>> tiles,
                                               std::shared_ptr<RewardObject> rewardObject) {
    return SendInTurn(DeparturesOf(tiles), std::move(rewardObject), false);
}

Task<> PopupRewardsAnimator::PlayRewardsFlight(std::span<const Ref<ShipRewardViewModelBehaviour>> tiles,
                                               std::shared_ptr<RewardObject> rewardObject) {
    return SendInTurn(DeparturesOf(tiles), std::move(rewardObject), true);
}

Task<> PopupRewardsAnimator::SendInTurn(std::vector<Departure> departures, std::shared_ptr<RewardObject> rewardObject,
                                        bool isShipList) {
    // Tells after each pause whether this component still exists; members mustn't be touched
    // before that check.
    Ref<PopupRewardsAnimator> self = this;
    // Taken out of the member, so it counts for this flight alone and the next one starts without
    // it.
    const ShownWallet::Withheld paidBefore = std::exchange(PaidBefore, {});
    const std::string levelId = _mapLevel->Data->LevelId;
    for (const Departure& reward : departures) {
        if (!self) co_return;
        bool isCurrency = CurrencyService::IsCurrency(reward.Id);
        if (isCurrency) {
            _flights->SendCurrencyFromUI(reward.From, reward.Id, reward.Amount).Forget();
            // Set off one currency at a time, as each departs, and not for the whole list at once.
            if (paidBefore) paidBefore->SetOff(reward.Id);
        } else if (isShipList && !rewardObject) {
            LogError("Reward object is null.");
            // Ends the whole flight: currencies earlier in the list have left, later ones don't.
            co_return;
        } else if (_mapLevel->Data->LevelId == levelId) {  // otherwise the gift is saved with the map that was left
            SendItem(reward, rewardObject);
        }
        // In a ship list only currencies are followed by a pause. For item, item, currency, item,
        // the first three leave together and the last one after the wait.
        if (isCurrency || !isShipList) co_await Seconds(duration);
    }
}

void PopupRewardsAnimator::SendItem(const Departure& item, const std::shared_ptr<RewardObject>& rewardObject) {
    RewardObjectUIController* gift = _rewardObjectUIController.Get();
    // The gift gets the reward object before the animation starts. Without a gift the animation is
    // still requested, with a null target.
    if (gift) gift->CacheRewardObject(rewardObject);
    _rewardAnimationHelper->PlayRewardClaimAnimation(item.From, gift, item.Id, item.Amount);
}

}  // namespace game
