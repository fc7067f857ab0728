/*
 * Declares the common base of the map indications and the one for the main map. A derived class
 * supplies MapID, by which the base selects configs and progress, and may replace HasIndication
 * with a rule of its own.
 */
#pragma once

#include "engine/scene/ref.h"
#include "framework/disposables/disposable_collection.h"
#include "map/travel/i_map_indication.h"
#include "save/constants.h"

namespace game {

class IConfigManager;
class IEventRouter;
class IResourcesShopPresence;
class MapLevelDataProvider;
class ShopDataProvider;
struct MapLevelConfig;
struct ResourcesShopItemConfig;

// What all indications use.
struct MapIndicationSources {
    MapIndicationSources(IConfigManager& configs, MapLevelDataProvider& mapLevel, ShopDataProvider& shopData,
                         IResourcesShopPresence& shop, IEventRouter& events)
        : Configs(configs), MapLevel(mapLevel), ShopData(shopData), Shop(shop), Events(events) {}

    IConfigManager& Configs;
    MapLevelDataProvider& MapLevel;
    ShopDataProvider& ShopData;
    IResourcesShopPresence& Shop;
    IEventRouter& Events;
};

// Shows that the player should visit a map: he has never been there, or gifts or a free item in the shop wait for him.
class BaseMapIndication : public IMapIndication, public engine::IDisposable, public engine::Tracked {
public:
    explicit BaseMapIndication(MapIndicationSources& sources);

    // Must run before HasIndication can give true in this class, since _mapConfig is null until
    // then. UpdateIndications also needs the free item that is found here.
    void LoadConfigs() override;
    void UpdateIndications() override { UpdateShopIndication(); }
    bool HasIndication() override;
    void Dispose() override;

protected:
    void UpdateShopIndication();
    virtual void OnDispose() {}

    // A reference, so the shared sources must outlive each indication.
    MapIndicationSources& _sources;
    DisposableCollection _subscriptions;

private:
    // Points at a config that this class doesn't own.
    const MapLevelConfig* _mapConfig = nullptr;
    const ResourcesShopItemConfig* _freeItemConfig = nullptr;
    // A cached answer: HasIndication reads it and doesn't look at the shop itself.
    bool _hasFreeItem = false;
};

class MainMapIndication final : public BaseMapIndication {
public:
    explicit MainMapIndication(MapIndicationSources& sources) : BaseMapIndication(sources) {}
    std::string_view MapID() const override { return Constants::kMainMap; }
};

}  // namespace game
