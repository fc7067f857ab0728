/*
 * Declares the providers for the player's economy and for the player's progress. Both get the save
 * data by reference and the services as lazy handles, and do their work in AppendParameters. The
 * progress provider also takes part in config loading, because one of its values depends on a
 * config.
 */
#pragma once

#include <string_view>

#include "engine/container/injected.h"
#include "save/config/i_config_requester.h"
#include "services/analytics/dispatch/global_analytics_provider.h"
#include "services/analytics/dispatch/i_analytics_service.h"

namespace game {

class IProductService;
class IWallet;
class MapLevelDataProvider;
class PlayerDataProvider;
class PlayerExperienceService;
class SaveMetaLoader;

class WalletGlobalAnalyticsProvider final : public GlobalAnalyticsProvider {
public:
    WalletGlobalAnalyticsProvider(IAnalyticsService& dispatcher, PlayerDataProvider& player,
                                  MapLevelDataProvider& mapLevel, engine::Lazy<IWallet> wallet,
                                  engine::Lazy<IProductService> products)
        : GlobalAnalyticsProvider(dispatcher),
          _player(player),
          _mapLevel(mapLevel),
          _wallet(wallet),
          _products(products) {}

    void AppendParameters(AnalyticsParameters& dataToAppend) override;

private:
    // The save data providers are plain references and must outlive this object. Their Data can
    // still be absent, which AppendParameters checks on each call.
    PlayerDataProvider& _player;
    MapLevelDataProvider& _mapLevel;
    engine::Lazy<IWallet> _wallet;
    engine::Lazy<IProductService> _products;
};

class PlayerGlobalAnalyticsProvider final : public GlobalAnalyticsProvider, public IConfigRequester {
public:
    PlayerGlobalAnalyticsProvider(IAnalyticsService& dispatcher, PlayerDataProvider& player,
                                  MapLevelDataProvider& mapLevel, SaveMetaLoader& saveMeta,
                                  engine::Lazy<PlayerExperienceService> experience)
        : GlobalAnalyticsProvider(dispatcher),
          _player(player),
          _mapLevel(mapLevel),
          _saveMeta(saveMeta),
          _experience(experience) {}

    // Loads nothing itself. It only records that level configs may be requested from now on.
    void LoadConfigs() override { _areConfigsLoaded = true; }
    void AppendParameters(AnalyticsParameters& dataToAppend) override;

private:
    // Gives 0 for a map without stored progress, so callers can't tell that from a stored level 0.
    int LevelOn(std::string_view mapId) const;

    PlayerDataProvider& _player;
    MapLevelDataProvider& _mapLevel;
    SaveMetaLoader& _saveMeta;
    engine::Lazy<PlayerExperienceService> _experience;
    // Nothing sets it back to false.
    bool _areConfigsLoaded = false;
};

}  // namespace game
