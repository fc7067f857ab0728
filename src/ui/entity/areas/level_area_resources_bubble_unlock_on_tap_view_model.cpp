/*
 * Works out how a locked area's price is shown and compares it with the wallet. Init picks a
 * branch by the type of the area's config: a resource config first goes through ChooseMode and is
 * listed only if that selects the list, while a twisted config is listed directly. Amounts and
 * colours are a snapshot taken during Init.
 */
#include "ui/entity/areas/level_area_resources_bubble_unlock_on_tap_view_model.h"

#include <algorithm>

#include "engine/binding/define_bound.h"
#include "engine/scene/define_component.h"
#include "map/areas/area.h"
#include "map/areas/i_unlock_scheme.h"
#include "save/config/world/map_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "ui/view_models/icon_path.h"

DEFINE_VIEW_MODEL(game::LevelAreaResourcesBubbleUnlockOnTapItemViewModel)
DEFINE_COMPONENT(game::LevelAreaResourcesBubbleUnlockOnTapViewModel)

using namespace engine;

namespace game {

void LevelAreaResourcesBubbleUnlockOnTapViewModel::Init(const game::Area& area, const IConfigManager& configs,
                                                        const IWallet& wallet) {
    // ListItems appends, so without this a second Init would show the old lines too.
    Clear();
    // Shared ownership keeps the area alive for UnlockButtonClick, which dereferences it. The area
    // must itself be owned by a shared_ptr.
    Area = area.shared_from_this();
    if (const auto* config = dynamic_cast<const ResourcesLevelAreaConfig*>(area.Config)) {
        ChooseMode(*config);
        if (IsWithResources) ListItems(*config->UnlockResourcesIds, config->UnlockResourcesValues, configs, wallet);
    } else if (const auto* twisted = dynamic_cast<const TwistedLevelAreaConfig*>(area.Config)) {
        IsTwisted = true;
        // Without ids the list stays empty, though the bubble still counts as showing resources.
        if (twisted->UnlockResourcesIds)
            ListItems(*twisted->UnlockResourcesIds, twisted->UnlockResourcesValues, configs, wallet);
    }
    // ShowResources is a method computed from two flags and not a property, so its change is
    // announced by hand, after both flags are settled.
    OnPropertyChanged("ShowResources");
    WhyLocked = area.UnlockScheme->WhyLocked();
}

void LevelAreaResourcesBubbleUnlockOnTapViewModel::ChooseMode(const ResourcesLevelAreaConfig& config) {
    const auto& ids = config.UnlockResourcesIds;
    // The order matters, as each flag reads those before it. With 3 wands and a list of ids, only
    // wands are shown; with no wands and no ids, all three flags are false.
    IsWithWands = config.WandsToUnlock > 0;
    IsWithKeys = !IsWithWands && ids && std::ranges::count(*ids, Constants::kUniversalKeys) > 0;
    IsWithResources = !IsWithWands && ids && !IsWithKeys;
    if (IsWithWands) WandsToUnlock = config.WandsToUnlock;
    // Ids and values are matched by index: if the keys are second in the ids, their price is the
    // second value. A missing value makes at() throw.
    if (IsWithKeys)
        KeysToUnlock =
            config.UnlockResourcesValues.at(std::ranges::find(*ids, Constants::kUniversalKeys) - ids->begin());
}

void LevelAreaResourcesBubbleUnlockOnTapViewModel::ListItems(const std::vector<std::string>& ids,
                                                             const std::vector<int>& amounts,
                                                             const IConfigManager& configs, const IWallet& wallet) {
    for (size_t i = 0; i < ids.size(); ++i) {
        // Both amounts are read before the line is added, so a price list that is too short throws
        // without leaving a half-filled line.
        int owned = wallet.GetCurrencyAmount(ids[i]), required = amounts.at(i);
        auto& item = Items.Add();
        item.Icon = IconPathOf(configs, ids[i]);
        item.CurrentAmount = owned;
        item.RequiredAmount = required;
        // For a price of 5, owning 4 gives the first colour, exactly 5 the second and 6 the third.
        item.CurrentAmountColor = owned < required ? _notEnoughColor : owned == required ? _equalColor : _enoughColor;
    }
}

}  // namespace game
