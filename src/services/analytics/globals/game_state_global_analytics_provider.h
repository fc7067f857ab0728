/*
 * Declares the provider that ties game events to stored counts: the constructor subscribes, and
 * Dispose ends the subscriptions. The counts aren't members but live in the record behind
 * AnalyticsDataProvider, which is why they are still at hand on a map where nothing is counted.
 */
#pragma once

#include "engine/container/injected.h"
#include "engine/container/lifecycle.h"
#include "framework/disposables/disposable_collection.h"
#include "save/config/map_level_type.h"
#include "services/analytics/dispatch/global_analytics_provider.h"
#include "services/analytics/dispatch/i_analytics_service.h"

namespace game {

class AnalyticsDataProvider;
class GameState;
class IEventRouter;
class MapLevelDataProvider;
class MapLevelService;
class PlayerDataProvider;

// Counts workers and areas on the home island, and aviaries in the zoo. On other maps it uses the last counts.
class GameStateGlobalAnalyticsProvider final : public GlobalAnalyticsProvider, public engine::IDisposable {
public:
    GameStateGlobalAnalyticsProvider(IAnalyticsService& dispatcher, PlayerDataProvider& player,
                                     MapLevelDataProvider& mapLevel, AnalyticsDataProvider& data, GameState& state,
                                     engine::Lazy<MapLevelService> mapLevels, IEventRouter& events);

    void AppendParameters(AnalyticsParameters& dataToAppend) override;
    // The handlers call into this object, so this must run before it is destroyed.
    void Dispose() override { _subscriptions.Dispose(); }

private:
    // Guards the three counts, so that a map of another type can't replace their numbers.
    bool IsOn(MapLevelType type) const;
    void CountWorkers();
    void CountAreas();
    void CountAviaries();

    PlayerDataProvider& _player;
    MapLevelDataProvider& _mapLevel;
    AnalyticsDataProvider& _data;
    GameState& _state;
    engine::Lazy<MapLevelService> _mapLevels;
    DisposableCollection _subscriptions;
};

}  // namespace game
