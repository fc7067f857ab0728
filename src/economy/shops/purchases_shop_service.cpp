#include "economy/shops/purchases_shop_service.h"

#include <algorithm>

#include "save/config/i_config_manager.h"
#include "save/config/world/shop_configs.h"
#include "save/sections/shop_data.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

void PurchasesShopService::Initialize() { _catalogue = _configs.Get<PurchasesShopItemConfig>(); }

const PurchasesShopItemConfig* PurchasesShopService::GetItemConfig(std::string_view id) const {
    auto found = std::ranges::find(_catalogue, id, &PurchasesShopItemConfig::Id);
    return found == _catalogue.end() ? nullptr : *found;
}

std::vector<PurchasesShopItemData>& PurchasesShopService::GetItemsData() const {
    return _section.Data->PurchasesShopData.value().Items;
}

void PurchasesShopService::UpdateItems() {
    std::vector<PurchasesShopItemData>& items = GetItemsData();
    for (const PurchasesShopItemConfig* pack : _catalogue) {
        if (std::ranges::count(items, pack->Id, &PurchasesShopItemData::Id) == 0) items.emplace_back().Id = pack->Id;
    }
    _state.IsDirty = true;
}

}  // namespace game
