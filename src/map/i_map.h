#pragma once

#include <memory>
#include <optional>
#include <vector>

#include "engine/collections/function_ref.h"
#include "map/grid/i_map_object.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class Area;
class LevelCell;

// Every question about the cells of the loaded level. A cell is open when it is accessible, unlocked and not blocked.
// Searches go outwards step by step; among equally near cells the order of kNeighborOffsets decides.
class IMap {
public:
    virtual ~IMap() = default;

    virtual bool IsLevelLoaded() const = 0;
    // Null, and reported, when there is none.
    virtual std::shared_ptr<Area> GetArea(int index) const = 0;

    // ---- cells; where one is asked for, it must exist
    virtual bool IsCellExist(engine::Vector2Int cell) const = 0;
    virtual LevelCell& GetCell(engine::Vector2Int cell) const = 0;
    // What stands on the cell, else the obstructed entity that waits for it, else null.
    virtual IMapObject* GetObjectOnCell(engine::Vector2Int cell) const = 0;
    // The same when it is a board entity.
    EntityPtr GetEntityOnCell(engine::Vector2Int cell) const;
    virtual ObjectAvailability GetAvailability(engine::Vector2Int cell) const = 0;
    virtual int GetAvailableCellCount() const = 0;
    virtual int GetEmptyCellCount() const = 0;
    // Open cells under aviaries, harbors and zoo buildings.
    virtual int GetStaticCellCount() const = 0;

    // ---- conversions; with excludeInaccessible only an open cell is an answer
    virtual std::optional<engine::Vector2Int> GetCellIndexByScreenPosition(engine::Vector3 position,
                                                                           bool excludeInaccessible) const = 0;
    virtual std::optional<engine::Vector2Int> GetCellIndexByWorldPosition(engine::Vector3 position,
                                                                          bool excludeInaccessible) const = 0;
    // The middle of the cell.
    virtual std::optional<engine::Vector3> GetWorldPositionByCellIndex(engine::Vector2Int cell) const = 0;
    // The middle of the cell under a point.
    virtual std::optional<engine::Vector3> GetSnapWorldPosition(engine::Vector3 position) const = 0;

    // ---- searches
    // The origin of the nearest block of open cells on which nothing stands or waits.
    virtual std::optional<engine::Vector2Int> GetClosestEmptyCellIndex(engine::Vector2Int start, CellList ignored = {},
                                                                       engine::Vector2Int size = {1, 1}) const = 0;
    // The nearest open cell that is empty or holds a movable entity of one cell.
    virtual std::optional<engine::Vector2Int> GetClosestAvailableCellIndex(engine::Vector2Int start,
                                                                           CellList ignored = {}) const = 0;
    virtual std::optional<engine::Vector2Int> GetClosestCellIndex(
        engine::Vector2Int start, CellList ignored, engine::FunctionRef<bool(const LevelCell&)> filter) const = 0;
    // The open neighbours on which no fixed or large entity stands.
    virtual std::vector<engine::Vector2Int> GetAvailableNeighborCellIndexes(engine::Vector2Int cell,
                                                                            CellList ignored = {}) const = 0;
    // Up to so many origins of free blocks (all of them for 0). Here the ignored cells count as free.
    virtual std::vector<engine::Vector2Int> GetEmptyPositions(engine::Vector2Int start, engine::Vector2Int size,
                                                              CellList ignored, int positionCount) const = 0;

    // ---- placement
    virtual bool CanPlaceObject(const IMapObject& object, engine::Vector2Int cell, bool ignoreLockedAreas,
                                bool ignoreOtherObjects) const = 0;
    // Does nothing where the object can't stand. It first leaves the block at its present position, so give an object
    // that is off the map its new position beforehand. An entity that finds another object there becomes obstructed
    // with ignoreOtherObjects; without, that is a MapException.
    virtual void PlaceObject(IMapObject& object, engine::Vector2Int cell, bool ignoreLockedAreas,
                             bool ignoreOtherObjects) = 0;
    // A MapException when the object is neither on its cells nor obstructed. The caller keeps the object alive.
    virtual void RemoveObject(IMapObject& object) = 0;

    // ---- uncovering
    // Uncovers every unlocked area from its starting positions.
    virtual void CalculateCellsAvailability() = 0;
    // Uncovers what can be reached from a cell within one area (0: any unlocked one); gives the entities found.
    virtual Entities UnblockCellsBlockedByOtherObjects(engine::Vector2Int start, int areaIndex) = 0;
};

}  // namespace game
