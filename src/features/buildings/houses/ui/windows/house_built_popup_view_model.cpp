/*
 * Fills the popup of a finished house from its config and sends the currency rewards flying when
 * it closes. SetEntity has to run before closing, because it creates the tiles that OnBeforeClose
 * reads and gives the animator the withheld amounts.
 */
#include "features/buildings/houses/ui/windows/house_built_popup_view_model.h"

#include <algorithm>

#include "economy/currencies/currency_service.h"
#include "engine/scene/define_component.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/entities/building_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/transport_configs.h"
#include "simulation/entities/game_entity.h"
#include "ui/rewards/popup_rewards_animator.h"
#include "ui/rewards/reward_list.h"
#include "ui/rewards/reward_view_model_behaviour.h"

DEFINE_COMPONENT(game::HouseBuiltPopupViewModel)

namespace game {

using namespace engine;

void HouseBuiltPopupViewModel::SetEntity(const GameEntity& house, ShownWallet::Withheld rewards) {
    const auto& config = house.ConfigAs<HouseConfig>();
    Icon = config.IconPath;
    Name = config.Name;
    _rewards->Show(CombineResources(config.BuiltRewardResourceIDs, config.BuiltRewardResourceValues));
    popupRewardsAnimator->PaidBefore = std::move(rewards);
    // One tile is enough however many cargo slots need this house: a count of 3 still adds a
    // single ship.
    if (std::ranges::count(_configs->Get<HarborCargoSlotConfig>(), config.Id, &HarborCargoSlotConfig::RequiredHouseID) >
        0) {
        // A cast to a reference throws std::bad_cast if the tile has another type.
        dynamic_cast<ShipRewardViewModelBehaviour&>(_rewards->Add("", 0)).IsShip = true;
    }
}

void HouseBuiltPopupViewModel::OnBeforeClose() {
    // Only currencies fly: a ship stays in its harbor, and items went to the board when they were granted.
    RewardTiles currencies = _rewards->Tiles();
    std::erase_if(currencies, [](const auto& tile) { return !CurrencyService::IsCurrency(tile->RewardId); });
    // Closing doesn't wait for the flight.
    popupRewardsAnimator->PlayRewardsFlight(currencies, nullptr).Forget();
}

}  // namespace game
