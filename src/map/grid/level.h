#pragma once

#include <map>
#include <memory>
#include <optional>
#include <span>
#include <unordered_set>
#include <vector>

#include "engine/collections/function_ref.h"
#include "map/grid/level_cell.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class LevelView;
class ObstructedEntitiesService;

// The grid of the loaded map: its cells, its areas, and what is where. The rest of the game uses it through IMap, which
// describes the functions.
class Level : public engine::Tracked {
public:
    // Takes the areas from the game state. Throws when the layout contains an area that doesn't exist there.
    Level(const GameState& gameState, const LevelConfig& config, ObstructedEntitiesService& obstructed);
    ~Level() override;
    Level(const Level&) = delete;

    const LevelConfig& Config;

    int RowCount() const { return _size.X; }
    int ColumnCount() const { return _size.Y; }
    bool IsCellExist(engine::Vector2Int cell) const { return CellBlock{{}, _size}.Contains(cell); }
    // Both throw for a cell outside the grid.
    LevelCell& GetCell(engine::Vector2Int cell);
    IMapObject* GetObject(engine::Vector2Int cell) { return GetCell(cell).MapObject(); }
    // Row by row.
    std::span<LevelCell> Cells() { return _cells; }
    const std::map<int, std::shared_ptr<Area>>& Areas() const { return _areas; }
    const std::unordered_set<std::shared_ptr<IMapObject>>& Objects() const { return _objects; }

    // ---- conversions, which need the view
    LevelView* View() const { return _view.Get(); }
    void SetView(LevelView& view);
    std::optional<engine::Vector2Int> GetCellIndexByScreenPosition(engine::Vector3 position,
                                                                   bool excludeInaccessible) const;
    std::optional<engine::Vector2Int> GetCellIndexByWorldPosition(engine::Vector3 position,
                                                                  bool excludeInaccessible) const;
    std::optional<engine::Vector3> GetWorldPositionByCellIndex(engine::Vector2Int cell) const;

    // ---- placement
    bool CanPlaceObject(const IMapObject& object, engine::Vector2Int cell, bool ignoreLockedAreas,
                        bool ignoreOtherObjects) const;
    void PlaceObject(IMapObject& object, engine::Vector2Int cell, bool ignoreLockedAreas, bool ignoreOtherObjects);
    void RemoveObject(IMapObject& object);

    // ---- searches (level_search.cpp)
    std::optional<engine::Vector2Int> GetClosestEmptyCellIndex(engine::Vector2Int start, CellList ignored,
                                                               engine::Vector2Int size) const;
    std::optional<engine::Vector2Int> GetClosestAvailableCellIndex(engine::Vector2Int start, CellList ignored) const;
    std::optional<engine::Vector2Int> GetClosestCellIndex(engine::Vector2Int start, CellList ignored,
                                                          engine::FunctionRef<bool(const LevelCell&)> filter) const;
    std::vector<engine::Vector2Int> GetAvailableNeighborCellIndexes(engine::Vector2Int cell, CellList ignored) const;
    std::vector<engine::Vector2Int> GetEmptyPositions(engine::Vector2Int start, engine::Vector2Int size,
                                                      CellList ignored, int positionCount) const;
    int AvailableCellCount() const;
    int EmptyCellCount() const;

    // ---- uncovering (level_unblocking.cpp)
    Entities UnblockCellsBlockedByOtherObjects(engine::Vector2Int start, int areaIndex);

private:
    size_t IndexOf(engine::Vector2Int cell) const { return static_cast<size_t>(cell.X) * _size.Y + cell.Y; }
    // Null outside the grid.
    const LevelCell* FindCell(engine::Vector2Int cell) const {
        return IsCellExist(cell) ? &_cells[IndexOf(cell)] : nullptr;
    }
    const LevelView* ViewOrReport() const;
    // Returns whether another object was on the block.
    bool LeaveBlock(const IMapObject& object, bool mayOverlap);

    ObstructedEntitiesService& _obstructed;
    engine::Vector2Int _size;
    std::map<int, std::shared_ptr<Area>> _areas;
    std::vector<LevelCell> _cells;
    std::unordered_set<std::shared_ptr<IMapObject>> _objects;
    engine::Ref<LevelView> _view;
};

}  // namespace game
