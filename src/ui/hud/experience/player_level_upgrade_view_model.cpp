/*
 * Fills the level-up window with one object for each reward and sends the currencies flying when
 * it closes. SetData builds the list and passes the withheld amounts to the rewards animator, and
 * OnBeforeClose starts the flight from the same list. World rewards are left to OnWindowClose.
 */
#include "ui/hud/experience/player_level_upgrade_view_model.h"

#include "economy/currencies/currency_service.h"
#include "engine/scene/define_component.h"
#include "save/config/base_game_config.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/player_configs.h"
#include "save/config/world/transport_configs.h"
#include "save/constants.h"
#include "ui/effects/pop_up.h"
#include "ui/rewards/popup_rewards_animator.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/rewards/reward_view_model_behaviour.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::PlayerLevelUpgradeViewModel)

namespace game {

using namespace engine;

void PlayerLevelUpgradeViewModel::Construct(Container& container, IConfigManager& configs) {
    _container = &container;
    _configs = &configs;
}

void PlayerLevelUpgradeViewModel::SetData(const PlayerLevelConfig& level, ShownWallet::Withheld rewards) {
    // Objects from an earlier call are destroyed, and the list is empty before new ones are added,
    // so that their pop-up order starts at 0 again.
    for (const auto& reward : std::exchange(Rewards, {})) reward->Owner().Destroy();
    for (size_t i = 0; i < level.ResourceIDs.size(); ++i) {
        const std::string& id = level.ResourceIDs[i];
        // The two lists run in parallel; at() throws if there are fewer values than ids.
        AddReward().SetData(id, IconPathOf(*_configs, id), level.ResourceValues.at(i));
    }
    if (UnlocksShip(level)) AddReward().IsShip = true;
    // Ownership moves to the animator, so this must happen before the flight begins.
    popupRewardsAnimator->PaidBefore = std::move(rewards);
    Level.SetAndNotify(level.Level);
}

void PlayerLevelUpgradeViewModel::OnBeforeClose() {
    // Only currencies fly: a ship stays in its harbor, and items went to the board when they were granted.
    auto currencies = Rewards;
    // Works on a copy, so Rewards still holds the ship and the items.
    std::erase_if(currencies, [](const auto& reward) { return !CurrencyService::IsCurrency(reward->RewardId); });
    popupRewardsAnimator->PlayRewardsFlight(currencies, nullptr).Forget();
}

void PlayerLevelUpgradeViewModel::OnWindowClose() { rewardObjectUIController->SpawnWorldRewardsAndDestroy(); }

ShipRewardViewModelBehaviour& PlayerLevelUpgradeViewModel::AddReward() {
    auto& reward =
        rewardTemplate->CopyAs<ShipRewardViewModelBehaviour>({.Parent = rewardParent.Get(), .Injector = _container});
    // The size is read before the reward is added, so the first one pops up with index 0 and the
    // second with 1.
    PopUp(reward.Owner(), static_cast<int>(Rewards.size()));
    return *Rewards.emplace_back(&reward);
}

bool PlayerLevelUpgradeViewModel::UnlocksShip(const PlayerLevelConfig& level) const {
    // Ships are tied to levels of the main map only, and the level must match exactly: a ship for
    // level 5 isn't shown at level 6.
    return level.LevelId == Constants::kMainMap &&
           std::ranges::count(_configs->Get<HarborShipConfig>(), level.Level, &HarborShipConfig::RequiredLevel) > 0;
}

}  // namespace game
