/*
 * Fills a bubble with the resources on offer and their energy price, and recolours the price when
 * the energy in the wallet changes. Init sets CurrencyCount before it calls ColorPrice, which
 * reads it.
 */
#include "features/buildings/houses/ui/bubbles/house_create_resources_bubble_on_tap_view_model.h"

#include "economy/energy/i_energy_service.h"
#include "engine/binding/define_bound.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "save/config/i_config_manager.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/settings/visual_system_settings.h"
#include "ui/entity/bubble_values.h"
#include "ui/view_models/icon_path.h"

DEFINE_VIEW_MODEL(game::HouseCreateResourcesBubbleOnTapItemViewModel)
DEFINE_COMPONENT(game::HouseCreateResourcesBubbleOnTapViewModel)

namespace game {

using namespace engine;

void HouseCreateResourcesBubbleOnTapViewModel::Init(const RewardEntries& resources, int currencyAmount) {
    CurrencyCount = currencyAmount;
    // Init may run again on the same bubble, so the old rows go first.
    Items.Clear();
    for (const RewardEntry& resource : resources) {
        auto& item = Items.Add();
        item.ResourceIcon = IconPathOf(*_configs, resource.ResourceID);
        item.ResourceAmountText = Format("x{0}", resource.Amount);
    }
    // Without this removal, each further Init would add one more handler.
    _wallet->OnCurrencyChanged.RemoveAllOf(*this);
    _wallet->OnCurrencyChanged.Add(*this, [this](const std::string& id) { ColorPrice(id); });
    // The event reports only later changes, so the first colour is set here.
    ColorPrice(Constants::kEnergyId);
}

void HouseCreateResourcesBubbleOnTapViewModel::ColorPrice(const std::string& changedCurrency) {
    if (changedCurrency == Constants::kEnergyId) EnergyColor = EnergyPriceColor(*_energy, *_settings, CurrencyCount);
}

}  // namespace game
