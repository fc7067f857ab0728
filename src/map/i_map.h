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

// Everything about the cells of the loaded map. A cell is open when it is accessible, unlocked and not blocked.
// Searches go outwards step by step. Among equally near cells, the order of kNeighborOffsets decides.
class IMap {
public:
    virtual ~IMap() = default;

    virtual bool IsLevelLoaded() const = 0;
    // Logs an error and returns null when there is none.
    virtual std::shared_ptr<Area> GetArea(int index) const = 0;

    // ---- cells; except for the first function, the cell must exist
    virtual bool IsCellExist(engine::Vector2Int cell) const = 0;
    virtual LevelCell& GetCell(engine::Vector2Int cell) const = 0;
    // The object on the cell, or else an obstructed entity that waits for it, or null.
    virtual IMapObject* GetObjectOnCell(engine::Vector2Int cell) const = 0;
    // The same, but null if it isn't a board entity.
    EntityPtr GetEntityOnCell(engine::Vector2Int cell) const;
    virtual ObjectAvailability GetAvailability(engine::Vector2Int cell) const = 0;
    virtual int GetAvailableCellCount() const = 0;
    virtual int GetEmptyCellCount() const = 0;
    // Open cells under aviaries, harbors and zoo buildings.
    virtual int GetStaticCellCount() const = 0;

    // ---- conversions; with excludeInaccessible, the result is empty unless the cell is open
    virtual std::optional<engine::Vector2Int> GetCellIndexByScreenPosition(engine::Vector3 position,
                                                                           bool excludeInaccessible) const = 0;
    virtual std::optional<engine::Vector2Int> GetCellIndexByWorldPosition(engine::Vector3 position,
                                                                          bool excludeInaccessible) const = 0;
    // The middle of the cell.
    virtual std::optional<engine::Vector3> GetWorldPositionByCellIndex(engine::Vector2Int cell) const = 0;
    // The middle of the cell at this point.
    virtual std::optional<engine::Vector3> GetSnapWorldPosition(engine::Vector3 position) const = 0;

    // ---- searches
    // The origin of the nearest block of open cells on which nothing stands, and for which nothing waits.
    virtual std::optional<engine::Vector2Int> GetClosestEmptyCellIndex(engine::Vector2Int start, CellList ignored = {},
                                                                       engine::Vector2Int size = {1, 1}) const = 0;
    // The nearest open cell that is empty, or on which a movable entity of one cell stands.
    virtual std::optional<engine::Vector2Int> GetClosestAvailableCellIndex(engine::Vector2Int start,
                                                                           CellList ignored = {}) const = 0;
    virtual std::optional<engine::Vector2Int> GetClosestCellIndex(
        engine::Vector2Int start, CellList ignored, engine::FunctionRef<bool(const LevelCell&)> filter) const = 0;
    // The open neighbours, except those with an immovable or large entity.
    virtual std::vector<engine::Vector2Int> GetAvailableNeighborCellIndexes(engine::Vector2Int cell,
                                                                            CellList ignored = {}) const = 0;
    // The origins of at most so many free blocks; with 0, all of them. Here the ignored cells count as free.
    virtual std::vector<engine::Vector2Int> GetEmptyPositions(engine::Vector2Int start, engine::Vector2Int size,
                                                              CellList ignored, int positionCount) const = 0;

    // ---- placement
    virtual bool CanPlaceObject(const IMapObject& object, engine::Vector2Int cell, bool ignoreLockedAreas,
                                bool ignoreOtherObjects) const = 0;
    // Does nothing if the object can't stand there. The object first leaves the block at its present position, so if it
    // isn't on the map, set its new position before. If another object is there, this throws a MapException; with
    // ignoreOtherObjects, an entity becomes obstructed instead.
    virtual void PlaceObject(IMapObject& object, engine::Vector2Int cell, bool ignoreLockedAreas,
                             bool ignoreOtherObjects) = 0;
    // Throws a MapException when the object is neither on its cells nor obstructed. The caller must hold the object.
    virtual void RemoveObject(IMapObject& object) = 0;

    // ---- uncovering
    // Uncovers the cells of every unlocked area, from its starting positions.
    virtual void CalculateCellsAvailability() = 0;
    // Uncovers the cells that can be reached from this one in one area, or with 0 in all unlocked ones. Returns the
    // entities found there.
    virtual Entities UnblockCellsBlockedByOtherObjects(engine::Vector2Int start, int areaIndex) = 0;
};

}  // namespace game
