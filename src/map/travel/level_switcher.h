#pragma once

#include <exception>
#include <string>

#include "engine/tasks/task.h"

namespace game {

class AnalyticsService;
class ApplicationEntry;
class GameState;
class IDataSaver;
class IEventProvider;
class IGameStateLoader;
class ILoadingScreen;
class MapLevelDataProvider;
class PlayerDataProvider;
class PlayerExperienceService;

// Unloads the present map and loads another one. Both functions do nothing if the player is on that map already, and
// throw when an init service fails.
class LevelSwitcher {
public:
    LevelSwitcher(ApplicationEntry& entry, PlayerDataProvider& player, MapLevelDataProvider& mapLevel,
                  IGameStateLoader& savedLevels, GameState& state, IDataSaver& saver,
                  PlayerExperienceService& experience, ILoadingScreen& screen, IEventProvider& events,
                  AnalyticsService& analytics);

    const std::string& CurrentLevelId() const;
    engine::Task<> TravelTo(std::string levelId);
    // Called after a travel has failed. Nothing that the travel has created is saved.
    engine::Task<> ReturnTo(std::string levelId);
    // Stops the game. The next start uses the save from before the travel.
    void GiveUp(const std::exception_ptr& failure);

private:
    engine::Task<> Switch(std::string levelId);

    ApplicationEntry& _entry;
    PlayerDataProvider& _player;
    MapLevelDataProvider& _mapLevel;
    IGameStateLoader& _savedLevels;
    GameState& _state;
    IDataSaver& _saver;
    PlayerExperienceService& _experience;
    ILoadingScreen& _screen;
    IEventProvider& _events;
    AnalyticsService& _analytics;
};

}  // namespace game
