/*
 * Turns shop configs and stock into the bound properties of cards and tabs. A stock card goes
 * through Construct, then Init for what stays fixed, then UpdateState for price, remaining amount
 * and sold state, and it reads its item from the service by index. A card for a purchase pack
 * copies what it needs in Init and keeps no link to the config.
 */
#include "economy/shops/ui/shop_cards.h"

#include "economy/shops/resources_shop_service.h"
#include "engine/scene/define_component.h"
#include "engine/scene/template.h"
#include "save/config/base_game_config.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/shop_configs.h"
#include "ui/view_models/icon_path.h"
#include "ui/widgets/tab_animator.h"

DEFINE_COMPONENT(game::ShopCardViewModel)
DEFINE_COMPONENT(game::ResourcesShopCardViewModel)
DEFINE_COMPONENT(game::PurchasesShopCardViewModel)
DEFINE_COMPONENT(game::ShopTabItemViewModel)

namespace game {

using namespace engine;

namespace {

// Looks the id up once and tries both config types. A null or unrelated config gives an empty
// name, since dynamic_cast of null yields null.
std::string WareName(const IConfigManager& configs, std::string_view id) {
    const EntityWithId* config = configs.Get(id);
    if (const auto* entity = dynamic_cast<const GameEntityConfig*>(config)) return entity->Name;
    const auto* resource = dynamic_cast<const ResourceConfig*>(config);
    return resource ? resource->Name : "";
}

}  // namespace

// Exactly one of the two roots is active after the call. With a path, each call adds another copy
// under the custom root, so call it once per card.
void ShopCardViewModel::ShowCustomIcon(const std::string& templatePath) {
    _commonIconRoot->SetActive(templatePath.empty());
    _customIconRoot->SetActive(!templatePath.empty());
    if (!templatePath.empty()) TemplateRef(templatePath)->Copy({.Parent = _customIconRoot.Get()});
}

void ResourcesShopCardViewModel::Construct(ResourcesShopService& shop, IConfigManager& configs) {
    _shop = &shop;
    _configs = &configs;
}

ResourcesShopItemData& ResourcesShopCardViewModel::Data() const { return *_shop->GetItemsData().at(_index); }

void ResourcesShopCardViewModel::Init(size_t index) {
    // Must come first, because Data() finds the item by this index.
    _index = index;
    const ResourcesShopItemConfig& config = *_shop->GetItemConfig(Data().Id);
    RewardEntry reward = _shop->GetItemReward(Data());
    Owner().Name = config.Id;
    _tab = config.Tab;
    ResourceIcon = IconPathOf(*_configs, reward.ResourceID);
    ResourceAmount = reward.Amount;
    Title = config.Title.empty() ? WareName(*_configs, reward.ResourceID) : config.Title;
    Icon = config.IconPath.empty() ? *ResourceIcon : config.IconPath;
    // A limit of 0 shows the resource info; a limit of 3 shows the limit and the item amount
    // instead.
    IsWithResourcesInfo = config.Limit == 0;
    IsWithLimitInfo = IsWithItemAmount = config.Limit > 0;
    ShowCustomIcon(config.CustomIconPath);
}

void ResourcesShopCardViewModel::UpdateState() {
    const ResourcesShopItemData& item = Data();
    RewardEntry price = _shop->GetItemPrice(item);
    IsWithBuyButton = price.Amount > 0;
    if (IsWithBuyButton) CurrencyIcon = IconPathOf(*_configs, price.ResourceID);
    CurrencyValue = price.Amount;
    Limit = item.Amount;
    IsSold = _shop->IsSoldOut(item);
}

void PurchasesShopCardViewModel::Init(const PurchasesShopItemConfig& pack, const IConfigManager& configs) {
    Owner().Name = pack.Id;
    // at(0) throws on an empty list, so a pack needs at least one resource and one value.
    ResourceIcon = IconPathOf(configs, pack.ResourceIDs.at(0));
    ResourceAmount = pack.ResourceValues.at(0);
    ResourceAmountWithoutBonus = ResourceAmount / 2;
    // Both lists need a second entry; a third one is not shown.
    HasAdditionalResource = pack.ResourceIDs.size() > 1 && pack.ResourceValues.size() > 1;
    if (HasAdditionalResource) {
        AdditionalResourceIcon = IconPathOf(configs, pack.ResourceIDs[1]);
        AdditionalResourceAmount = pack.ResourceValues[1];
    }
    Title = pack.Title;
    IsOnSale = pack.IsOnSale;
    IsBestBuy = pack.IsBestBuy;
    IsDoubleBonus = pack.IsDoubleBonus;
    Icon = pack.IconPaths.empty() || pack.IconPaths[0].empty() ? *ResourceIcon : pack.IconPaths[0];
    ShowCustomIcon(pack.CustomIconPaths.empty() ? "" : pack.CustomIconPaths[0]);
}

void ShopTabItemViewModel::ItemClick() {
    Clicked();
    if (_animator) _animator->Click();
}

}  // namespace game
