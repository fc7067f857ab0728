#pragma once

#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/collections/ordered_map.h"
#include "framework/disposables/disposable_collection.h"
#include "save/config/i_config_requester.h"
#include "save/config/world/map_configs.h"

namespace engine {
class Container;
}

namespace game {

class AnalyticsService;
class BaseMapLevelProcessor;
class IConfigManager;
class IEventRouter;
class MapLevelDataProvider;
class PlayerDataProvider;

// Knows the maps of the game, on which one the player is, and when its areas are revealed.
class MapLevelService : public IConfigRequester, public engine::IDisposable {
public:
    using AreaConfigs = engine::OrderedMap<std::string, std::vector<const LevelAreaConfig*>>;

    MapLevelService(IConfigManager& configs, PlayerDataProvider& player, MapLevelDataProvider& mapLevel,
                    engine::Container& container, IEventRouter& events, AnalyticsService& analytics);
    ~MapLevelService() override;

    void LoadConfigs() override;
    void Dispose() override { _subscriptions.Dispose(); }

    const std::vector<const MapLevelConfig*>& MapLevelConfigs() const { return _mapLevelConfigs; }
    const AreaConfigs& LevelAreaConfigsByLevelId() const { return _areaConfigs; }

    // The first returns the config for the player's map, the second for any. Null when there is none.
    const MapLevelConfig* GetLevelConfig() const;
    const MapLevelConfig* GetLevelConfig(std::string_view levelId) const;
    std::optional<MapLevelType> TryGetLevelType(std::string_view levelId) const;
    // These throw when the player's map has no config.
    const MapLevelConfig& CurrentConfig() const;
    MapLevelType GetLevelType() const { return CurrentConfig().LevelType; }
    int GetWorkerCount() const { return CurrentConfig().WorkerCount; }

    // For the player's map. Logs an error and returns null when there is none.
    const LevelAreaConfig* GetLevelAreaConfig(int areaIndex) const;
    static bool HasRevealType(const LevelAreaConfig& config, AreaRevealType type);
    // The parameter of the area's first condition of this type, or null.
    static const std::string* TryGetRevealValue(const LevelAreaConfig& config, AreaRevealType type);
    // The same as a whole number. Throws if it isn't one.
    static std::optional<int> TryGetRevealNumber(const LevelAreaConfig& config, AreaRevealType type);
    // The level of the player at which the area is revealed; 0 when it needs none.
    static int GetLevelToReveal(const LevelAreaConfig& config);
    // Whether the trigger is one of the area's conditions, and all of them are met.
    bool CanRevealArea(const LevelAreaConfig& config, AreaRevealType trigger) const;

private:
    void ReportOpenedLevels() const;

    IConfigManager& _configs;
    PlayerDataProvider& _player;
    MapLevelDataProvider& _mapLevel;
    engine::Container& _container;
    IEventRouter& _events;
    AnalyticsService& _analytics;

    std::vector<const MapLevelConfig*> _mapLevelConfigs;
    AreaConfigs _areaConfigs;
    std::map<AreaRevealType, std::unique_ptr<BaseMapLevelProcessor>> _processors;
    DisposableCollection _subscriptions;
};

}  // namespace game
