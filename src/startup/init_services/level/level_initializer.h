/*
 * Declares the init step that coordinates the loaders, the creators and the map migration around
 * one shared game state. It holds them all by reference and owns none, so they must outlive it.
 * Init builds the island and Release takes down its view.
 */
#pragma once

#include "startup/base_init_service.h"

namespace game {

class GameClock;
class GameState;
class IGameStateLoader;
class ILevelCreator;
class ILevelViewCreator;
class ITimeService;
class LevelAreasLoader;
class LevelEntitiesLoader;
class MapLevelDataProvider;
class MapMigrationService;
class ObstructedEntitiesDataProvider;
struct PersistentGameStateData;

// Builds the island that the player is on: areas, grid, view and entities, from the save or else from its layout.
class LevelInitializer final : public BaseInitService {
public:
    LevelInitializer(ApplicationEntry& entry, GameState& gameState, IGameStateLoader& loader,
                     ILevelCreator& levelCreator, ILevelViewCreator& viewCreator, LevelAreasLoader& areas,
                     LevelEntitiesLoader& entities, MapMigrationService& migration, MapLevelDataProvider& mapLevel,
                     ObstructedEntitiesDataProvider& obstructed, ITimeService& time, GameClock& clock)
        : BaseInitService(entry),
          _gameState(gameState),
          _loader(loader),
          _levelCreator(levelCreator),
          _viewCreator(viewCreator),
          _areas(areas),
          _entities(entities),
          _migration(migration),
          _mapLevel(mapLevel),
          _obstructed(obstructed),
          _time(time),
          _clock(clock) {}

    engine::Task<> Init() override;
    // Destroys the view alone; areas and entities stay in the game state.
    engine::Task<> Release() override;

private:
    // Needs the areas and the grid, so Init calls it after they are built.
    void LoadState(const PersistentGameStateData& saved);
    void CreateState();

    GameState& _gameState;
    IGameStateLoader& _loader;
    ILevelCreator& _levelCreator;
    ILevelViewCreator& _viewCreator;
    LevelAreasLoader& _areas;
    LevelEntitiesLoader& _entities;
    MapMigrationService& _migration;
    MapLevelDataProvider& _mapLevel;
    // Switched to the current level at the start of Init.
    ObstructedEntitiesDataProvider& _obstructed;
    // Gives a new island its starting times; a loaded one takes them from the save.
    ITimeService& _time;
    // If it needs saving, Init marks the game state dirty.
    GameClock& _clock;
};

}  // namespace game
