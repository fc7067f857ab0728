/*
 * Picks and fills the window that explains a shop item, by the config type of the item's reward. A
 * collection gets a popup with its possible contents, built by Describe; a booster gets its help;
 * anything else, even a null config, gets a text.
 */
#include "economy/shops/ui/shop_item_info_windows.h"

#include "economy/rewards/reward_processor.h"
#include "economy/shops/resources_shop_service.h"
#include "economy/shops/ui/resources_shop_popups.h"
#include "engine/log/log.h"
#include "save/config/entities/character_configs.h"
#include "save/config/entities/collection_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/reward_configs.h"
#include "save/config/world/shop_configs.h"
#include "simulation/entities/game_entity.h"
#include "ui/help/tutorial_boosters_help_view_model.h"
#include "ui/sequence/ui_service.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

using namespace engine;

// The item comes by value because the coroutine may outlive the caller's stock data.
Task<> ShopItemInfoWindows::Show(ResourcesShopItemData item) {
    RewardEntry reward = _shop.GetItemReward(item);
    const EntityWithId* ware = _configs.Get(reward.ResourceID);
    if (const auto* chest = dynamic_cast<const CollectionConfig*>(ware)) {
        // Describe runs now and the lambda owns the result, so the window can open later.
        _ui.ShowWindow<Popup>([data = Describe(*chest, reward.Amount)](Popup& popup) { popup.Init(data); });
    } else if (dynamic_cast<const BoosterConfig*>(ware)) {
        co_await OpenBoosterHelp(_windows, reward.ResourceID);
    } else {
        const ResourcesShopItemConfig& config = *_shop.GetItemConfig(item.Id);
        // Copied before the wait, so the popup doesn't depend on the config afterwards. The tab's
        // text is the fallback.
        std::string text = config.OverrideDescription.empty() ? _shop.GetTabConfig(config.Tab)->Description
                                                              : config.OverrideDescription;
        auto popup = co_await _windows.ShowInstanceAsync<ResourcesShopCommonItemInfoPopupViewModel>();
        popup->Init(text);
    }
}

ShopItemInfoWindows::Popup::PopupItemData ShopItemInfoWindows::Describe(const CollectionConfig& chest,
                                                                        int amount) const {
    Popup::PopupItemData data{chest.Id, chest.Name, chest.IconPath, amount, {}};
    GameEntity sample(EntityTypeOf(chest).value(), chest);
    // Prefixes are calculated for a temporary entity, so no real chest is needed to show the
    // contents.
    _rewards.CalculatePrefixes(&sample);
    for (const std::string& unitId : chest.RewardsConfigs) {
        const auto* unit = _configs.Get<RewardUnitConfig>(unitId);
        // A missing unit is logged and skipped, and one without content is left out silently, so 4
        // units can give 2 rows.
        if (!unit) {
            LogError("Missed reward unit '" + unitId + "' for collection '" + chest.Id + "'");
        } else if (auto content = DescribeDraw(*unit, _rewards, _configs)) {
            data.ContentItems.push_back(std::move(*content));
        }
    }
    return data;
}

}  // namespace game
