/*
 * Brings the grid of the current map and the opening of its areas together in one object, which
 * others use through its map and level interfaces. The constructor subscribes to the game's
 * events, CreateLevel then supplies the level, and only after that do the cell queries and area
 * steps have something to work on. Spawning and revealing are coroutines that void methods start
 * without waiting, so their effects may come after the call returns. What these steps share is the
 * level, which can be replaced between two of them.
 */
#pragma once

#include <string_view>

#include "engine/container/injected.h"
#include "engine/tasks/task.h"
#include "framework/disposables/disposable_collection.h"
#include "map/i_map.h"
#include "map/levels/i_level_config_holder.h"
#include "map/levels/i_level_creator.h"

namespace game {

class AnalyticsService;
class GameState;
class ICommandsProcessor;
class IEntityController;
class IEventRouter;
class Level;
class MapLevelService;
class ObstructedEntitiesService;
class PlayerDataProvider;
// Enums declared like this have int as their underlying type. Their definitions must keep it, or
// this declaration no longer matches.
enum class AreaRevealType;
enum class AreaUnlockType;
struct MapConfig;

// The map service. It contains the grid of the loaded map (map_controller.cpp), and reveals, unlocks and uncovers its
// areas during the game (map_controller_areas.cpp).
class MapController final : public IMap, public ILevelCreator, public ILevelConfigHolder, public engine::IDisposable {
public:
    MapController(const game::MapConfig& config, GameState& gameState, IEventRouter& events, PlayerDataProvider& player,
                  ICommandsProcessor& commands, MapLevelService& mapLevels,
                  engine::Lazy<IEntityController> entityController, ObstructedEntitiesService& obstructed,
                  AnalyticsService& analytics);
    ~MapController() override;
    // Ends only the event subscriptions. The level stays, so the cell queries still answer
    // afterwards.
    void Dispose() override { _subscriptions.Dispose(); }

    // Inside the class the name MapConfig means this method, hence the game:: before the type. The
    // same holds for Level.
    const game::MapConfig& MapConfig() const { return _config; }
    // Throws before the first CreateLevel.
    game::Level& Level() const;

    // Reads the player's map id at the time of the call, so that id must be set first. Throws
    // MapException when the map has no layout.
    void CreateLevel() override;
    // Call it after CreateLevel, because without a level there are no areas to fill. It returns
    // before the spawning has to be finished.
    void InitStationaryItems() override;
    const LevelConfig* GetLevelConfig() override;

    // Uncovers cells in all unlocked areas again, and with the flag reports the uncovered entities
    // to analytics. The override without a parameter does the same without reporting.
    void CalculateCellsAvailability(bool withAnalytics);
    // Reveals all areas whose last missing condition was this trigger.
    void TryToRevealAreas(AreaRevealType trigger);
    // The index of the area under fog that this totem will reveal; empty when there is none.
    std::optional<int> IsTotemRevealsArea(std::string_view totemId) const;

    bool IsLevelLoaded() const override;
    std::shared_ptr<Area> GetArea(int index) const override;
    bool IsCellExist(engine::Vector2Int cell) const override;
    LevelCell& GetCell(engine::Vector2Int cell) const override;
    // Also returns an obstructed entity that waits for the cell, so a result doesn't prove that
    // the grid's own cell is taken.
    IMapObject* GetObjectOnCell(engine::Vector2Int cell) const override;
    ObjectAvailability GetAvailability(engine::Vector2Int cell) const override;
    int GetAvailableCellCount() const override;
    int GetEmptyCellCount() const override;
    int GetStaticCellCount() const override;
    std::optional<engine::Vector2Int> GetCellIndexByScreenPosition(engine::Vector3 position,
                                                                   bool excludeInaccessible) const override;
    std::optional<engine::Vector2Int> GetCellIndexByWorldPosition(engine::Vector3 position,
                                                                  bool excludeInaccessible) const override;
    std::optional<engine::Vector3> GetWorldPositionByCellIndex(engine::Vector2Int cell) const override;
    std::optional<engine::Vector3> GetSnapWorldPosition(engine::Vector3 position) const override;
    std::optional<engine::Vector2Int> GetClosestEmptyCellIndex(engine::Vector2Int start, CellList ignored = {},
                                                               engine::Vector2Int size = {1, 1}) const override;
    std::optional<engine::Vector2Int> GetClosestAvailableCellIndex(engine::Vector2Int start,
                                                                   CellList ignored = {}) const override;
    std::optional<engine::Vector2Int> GetClosestCellIndex(
        engine::Vector2Int start, CellList ignored, engine::FunctionRef<bool(const LevelCell&)> filter) const override;
    std::vector<engine::Vector2Int> GetAvailableNeighborCellIndexes(engine::Vector2Int cell,
                                                                    CellList ignored = {}) const override;
    std::vector<engine::Vector2Int> GetEmptyPositions(engine::Vector2Int start, engine::Vector2Int size,
                                                      CellList ignored, int positionCount) const override;
    bool CanPlaceObject(const IMapObject& object, engine::Vector2Int cell, bool ignoreLockedAreas,
                        bool ignoreOtherObjects) const override;
    void PlaceObject(IMapObject& object, engine::Vector2Int cell, bool ignoreLockedAreas,
                     bool ignoreOtherObjects) override;
    void RemoveObject(IMapObject& object) override;
    void CalculateCellsAvailability() override;
    Entities UnblockCellsBlockedByOtherObjects(engine::Vector2Int start, int areaIndex) override;

private:
    // Called once, by the constructor. A second call would add each listener twice.
    void Subscribe();
    // Returns a copy, because the level may be replaced while the caller waits.
    std::vector<std::shared_ptr<Area>> AreasInOrder() const;
    engine::Task<> SpawnStationaryItems();
    // Takes the trigger by value, because the coroutine can go on after TryToRevealAreas has
    // returned.
    engine::Task<> RevealAreas(AreaRevealType trigger);
    void TryToAutoUnlockArea(const Area& area);
    void TryToUnlockAreas(AreaUnlockType type);
    // Defined in map_controller_areas.cpp, so it can only be used there.
    template <class... Event>
    void ReportFreeCellsAfter();
    void OnProductionFinished(const GameEntity& entity);
    // The area supplies the starting cells, the view and the index for the event. The separate
    // index limits where cells are uncovered: it is the area's own index, or kAnyArea.
    void UncoverArea(const Area& area, int withinAreaIndex, bool withAnalytics);

    // Must outlive this object, as GetLevelConfig returns pointers into it.
    const game::MapConfig& _config;
    GameState& _gameState;
    IEventRouter& _events;
    PlayerDataProvider& _player;
    ICommandsProcessor& _commands;
    MapLevelService& _mapLevels;
    engine::Lazy<IEntityController> _entityController;
    ObstructedEntitiesService& _obstructed;
    AnalyticsService& _analytics;

    // Null until the first CreateLevel and replaced by each later one. Code that waits must hold a
    // Ref to the level and shared pointers to its areas, not plain references.
    std::unique_ptr<game::Level> _level;
    DisposableCollection _subscriptions;
};

}  // namespace game
