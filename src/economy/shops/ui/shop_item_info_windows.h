#pragma once

#include "economy/shops/ui/resources_shop_complex_item_info_popup_view_model.h"
#include "engine/tasks/task.h"
#include "save/sections/shop_data.h"

namespace game {

class IConfigManager;
class IUiManager;
class ResourcesShopService;
class RewardProcessor;
class UIService;
struct CollectionConfig;

// Opened by the "i" on a card: the probabilities of a chest, the help on a booster, or a short text.
class ShopItemInfoWindows {
public:
    using Popup = ResourcesShopComplexItemInfoPopupViewModel;

    ShopItemInfoWindows(ResourcesShopService& shop, IConfigManager& configs, RewardProcessor& rewards, UIService& ui,
                        IUiManager& windows)
        : _shop(shop), _configs(configs), _rewards(rewards), _ui(ui), _windows(windows) {}

    engine::Task<> Show(ResourcesShopItemData item);
    Popup::PopupItemData Describe(const CollectionConfig& chest, int amount) const;

private:
    const ResourcesShopService& _shop;
    const IConfigManager& _configs;
    RewardProcessor& _rewards;
    UIService& _ui;
    IUiManager& _windows;
};

}  // namespace game
