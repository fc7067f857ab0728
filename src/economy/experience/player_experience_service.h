#pragma once

#include <string>
#include <vector>

#include "engine/collections/ordered_map.h"
#include "engine/container/injected.h"
#include "engine/tasks/task.h"
#include "framework/disposables/disposable_collection.h"
#include "save/config/i_config_requester.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class GameState;
class IAddedResourcesUIManager;
class ICommandsProcessor;
class IConfigManager;
class IEventRouter;
class IUIAnimationsManager;
class MapLevelDataProvider;
class PlayerDataProvider;
struct CurrencyEventData;
struct MapLevelData;
struct PlayerLevelConfig;

// The player's level and experience. Each map has its own, and its own table of levels.
class PlayerExperienceService final : public IConfigRequester, public engine::IDisposable {
public:
    PlayerExperienceService(IConfigManager& configs, PlayerDataProvider& player, MapLevelDataProvider& mapLevel,
                            GameState& state, ICommandsProcessor& commands, IEventRouter& events,
                            AnalyticsService& analytics, engine::Lazy<IUIAnimationsManager> flights,
                            engine::Lazy<IAddedResourcesUIManager> bubbles);

    void LoadConfigs() override;
    void Dispose() override { _subscriptions.Dispose(); }
    // Selects the table for the map that the player is on. Throws when there is none.
    void UpdateLevelData();

    // Before a table is selected, this is the greatest int.
    int MaxLevel() const;
    // Levels count from 1. An old save may have a level above the table, which gets the last record.
    const PlayerLevelConfig& GetPlayerLevelConfig(int level, bool isMain = false) const;
    // 0 at the last level.
    int GetExperienceForNextLevel() const;
    // How much experience the player can still get, until the last level's bar is full.
    int Room() const;
    // For the loaded map, or the main one. Throws when there is none.
    MapLevelData& GetPlayerData(bool isMain = false) const;

    // Called by the reward commands. For each new level it gives the rewards and raises the event. A negative value
    // only lowers the bar.
    void AddExperience(int value);
    // Grants experience with a command, and lets it fly from the entity.
    void AddExperienceCurrency(int value, const EntityPtr& entity, const CurrencyEventData& analyticsData);

private:
    using Levels = std::vector<const PlayerLevelConfig*>;

    const Levels& CurrentLevels() const;
    void LevelUp(MapLevelData& progress);
    engine::Task<> GrantLevelRewards(const PlayerLevelConfig* level, std::string mapLevelId);
    void OnSourceUsed(const EntityPtr& entity);
    void OnGeneralSourceUsed(const EntityPtr& entity);

    IConfigManager& _configs;
    PlayerDataProvider& _player;
    MapLevelDataProvider& _mapLevel;
    GameState& _state;
    ICommandsProcessor& _commands;
    IEventRouter& _events;
    AnalyticsService& _analytics;
    engine::Lazy<IUIAnimationsManager> _flights;
    engine::Lazy<IAddedResourcesUIManager> _bubbles;

    engine::OrderedMap<std::string, Levels> _levelsByMap;
    const Levels* _currentLevels = nullptr;
    mutable bool _isExcessLogged = false;
    DisposableCollection _subscriptions;
};

}  // namespace game
