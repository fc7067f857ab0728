/*
 * Works out whether a map deserves the player's attention, from its config, its saved progress and
 * its shop. LoadConfigs picks the map's level config and its free shop item, UpdateShopIndication
 * turns the saved stock of that item into a flag, and HasIndication combines the flag with
 * progress and waiting gifts. Shop events repeat the update without a call from outside.
 */
#include "map/travel/base_map_indication.h"

#include <algorithm>

#include "economy/shops/i_resources_shop_presence.h"
#include "framework/events/catalogue/offer_events.h"
#include "framework/events/i_event_router.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/map_configs.h"
#include "save/config/world/shop_configs.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/shop_data.h"

namespace game {

BaseMapIndication::BaseMapIndication(MapIndicationSources& sources) : _sources(sources) {
    // MapID is pure virtual in this class, so the constructor only registers the update. Configs
    // have to be loaded by a later call, when the derived object is complete.
    auto update = [this] { UpdateShopIndication(); };
    sources.Shop.ItemsUpdated.Add(*this, update);
    sources.Events.Get<ResourcesShopItemBoughtEvent>().Subscribe(update).AddTo(_subscriptions);
}

void BaseMapIndication::LoadConfigs() {
    auto levels = _sources.Configs.Get<MapLevelConfig>();
    auto level = std::ranges::find(levels, MapID(), &MapLevelConfig::LevelId);
    _mapConfig = level != levels.end() ? *level : nullptr;

    auto tabs = _sources.Configs.Get<ResourcesShopTabConfig>();
    // Leaves only the tabs of this map, as an item knows its tab but is not matched to a map
    // directly. The item search below depends on this.
    std::erase_if(tabs, [this](const ResourcesShopTabConfig* tab) { return tab->LevelId != MapID(); });
    auto items = _sources.Configs.Get<ResourcesShopItemConfig>();
    auto item = std::ranges::find_if(items, [&tabs](const ResourcesShopItemConfig* config) {
        return config->PriceValue == 0 && std::ranges::count(tabs, config->Tab, &ResourcesShopTabConfig::Id) > 0;
    });
    _freeItemConfig = item != items.end() ? *item : nullptr;
}

bool BaseMapIndication::HasIndication() {
    // Comes before the other reasons: a map without a config, or one above the player's level,
    // never shows an indication here. With a required level of 10, a player of level 9 gets false
    // even if gifts wait.
    if (!_mapConfig || _sources.MapLevel.Data->Level < _mapConfig->RequiredPlayerLevel) return false;
    const auto* progress = _sources.MapLevel.DataByLevelId().Find(MapID());
    // No saved progress means that the map was never visited, which is reason enough. The check
    // also guards the dereference after it.
    return _hasFreeItem || !progress || !(*progress)->RewardObjectsToCreate.empty();
}

void BaseMapIndication::UpdateShopIndication() {
    // The map that the player is on needs no hint about its shop, and neither does one whose shop
    // is inactive.
    if (_sources.MapLevel.Data->LevelId == MapID() || !_sources.Shop.IsActiveForMap(std::string(MapID()))) {
        _hasFreeItem = false;
        return;
    }
    const auto& shop = _sources.ShopData.Data;
    if (_freeItemConfig && shop && shop->ResourcesShopData) {
        const std::vector<ResourcesShopItemData>& items = shop->ResourcesShopData->Items;
        auto saved = std::ranges::find(items, _freeItemConfig->Id, &ResourcesShopItemData::Id);
        if (saved != items.end()) _hasFreeItem = saved->Amount != 0;
    }
    // Raised after the flag is set, so a listener that asks HasIndication gets the new value.
    IndicationUpdated();
}

void BaseMapIndication::Dispose() {
    // Both sources of updates are cut off before OnDispose, so a derived class can clean up
    // without further shop updates coming in.
    _sources.Shop.ItemsUpdated.RemoveAllOf(*this);
    _subscriptions.Dispose();
    OnDispose();
}

}  // namespace game
