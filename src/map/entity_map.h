/*
 * Puts a layer for entity searches over another map. Cell queries, conversions, closest-cell
 * searches and placement are handed unchanged to the base map, so this class holds no copy of the
 * grid that could go stale. Its own state is a list of overridden positions and a search position
 * with a flag, which callers read back through getters. That state belongs to the object and not
 * to a single call, so callers that share the map also share it.
 */
#pragma once

#include "map/i_entity_map.h"
#include "map/i_map_limiter.h"

namespace game {

class GameState;
class MapLevelDataProvider;
class ObsoleteDataProvider;

// One object implements both interfaces, so whoever holds it as either one works on the same
// override list and the same search state.
class EntityMap final : public IEntityMap, public IMapLimiter {
public:
    EntityMap(IMap& baseMap, GameState& gameState, ObsoleteDataProvider& obsolete, MapLevelDataProvider& mapLevel);

    Entities GetAdjacentEntities(engine::Vector2Int cell, std::span<const EntityPtr> ignored = {}) const override;
    // Unlike the closest-cell searches that are passed on below, this one is not const: it may
    // change the state of this object, and it can't be called through a const map.
    std::optional<engine::Vector2Int> GetEmptyPosition(std::string_view id, engine::Vector2Int defaultCell,
                                                       CellList ignored, engine::Vector2Int size) override;
    // Hands back the stored value and starts no search, so it is only as recent as the last write
    // to _searchPosition.
    engine::Vector2Int SearchPosition() const override { return _searchPosition; }
    bool FoundSameEntity() const override { return _foundSameEntity; }

    // There is no separate flag: the list itself tells, and an empty list means that nothing is
    // overridden.
    bool ArePositionsOverriden() const override { return !_overriddenPositions.empty(); }
    void OverrideEmptyPositions(CellList positions) override;
    void ClearOverridenPositions() override { _overriddenPositions.clear(); }

    IMapObject* GetObjectOnCell(engine::Vector2Int cell) const override;

    // ---- passed on to the base map
    bool IsLevelLoaded() const override { return _baseMap.IsLevelLoaded(); }
    std::shared_ptr<Area> GetArea(int index) const override { return _baseMap.GetArea(index); }
    bool IsCellExist(engine::Vector2Int cell) const override { return _baseMap.IsCellExist(cell); }
    // The const covers only this object. The cell comes back as a changeable reference, so a
    // caller with a const map can still alter the grid.
    LevelCell& GetCell(engine::Vector2Int cell) const override { return _baseMap.GetCell(cell); }
    ObjectAvailability GetAvailability(engine::Vector2Int cell) const override {
        return _baseMap.GetAvailability(cell);
    }
    int GetAvailableCellCount() const override { return _baseMap.GetAvailableCellCount(); }
    int GetEmptyCellCount() const override { return _baseMap.GetEmptyCellCount(); }
    int GetStaticCellCount() const override { return _baseMap.GetStaticCellCount(); }
    std::optional<engine::Vector2Int> GetCellIndexByScreenPosition(engine::Vector3 position,
                                                                   bool excludeInaccessible) const override {
        return _baseMap.GetCellIndexByScreenPosition(position, excludeInaccessible);
    }
    std::optional<engine::Vector2Int> GetCellIndexByWorldPosition(engine::Vector3 position,
                                                                  bool excludeInaccessible) const override {
        return _baseMap.GetCellIndexByWorldPosition(position, excludeInaccessible);
    }
    std::optional<engine::Vector3> GetWorldPositionByCellIndex(engine::Vector2Int cell) const override {
        return _baseMap.GetWorldPositionByCellIndex(cell);
    }
    std::optional<engine::Vector3> GetSnapWorldPosition(engine::Vector3 position) const override {
        return _baseMap.GetSnapWorldPosition(position);
    }
    // Goes straight to the base map, so overridden positions play no part here. Default arguments
    // follow the type through which the call is made, not the override: a call on EntityMap uses
    // these, a call through an interface uses the interface's own. Keep them equal, or the same
    // call would give different results.
    std::optional<engine::Vector2Int> GetClosestEmptyCellIndex(engine::Vector2Int start, CellList ignored = {},
                                                               engine::Vector2Int size = {1, 1}) const override {
        return _baseMap.GetClosestEmptyCellIndex(start, ignored, size);
    }
    std::optional<engine::Vector2Int> GetClosestAvailableCellIndex(engine::Vector2Int start,
                                                                   CellList ignored = {}) const override {
        return _baseMap.GetClosestAvailableCellIndex(start, ignored);
    }
    std::optional<engine::Vector2Int> GetClosestCellIndex(
        engine::Vector2Int start, CellList ignored, engine::FunctionRef<bool(const LevelCell&)> filter) const override {
        return _baseMap.GetClosestCellIndex(start, ignored, filter);
    }
    std::vector<engine::Vector2Int> GetAvailableNeighborCellIndexes(engine::Vector2Int cell,
                                                                    CellList ignored = {}) const override {
        return _baseMap.GetAvailableNeighborCellIndexes(cell, ignored);
    }
    std::vector<engine::Vector2Int> GetEmptyPositions(engine::Vector2Int start, engine::Vector2Int size,
                                                      CellList ignored, int positionCount) const override {
        return _baseMap.GetEmptyPositions(start, size, ignored, positionCount);
    }
    bool CanPlaceObject(const IMapObject& object, engine::Vector2Int cell, bool ignoreLockedAreas,
                        bool ignoreOtherObjects) const override {
        return _baseMap.CanPlaceObject(object, cell, ignoreLockedAreas, ignoreOtherObjects);
    }
    // Placing and removing leave the override list and the search state as they are, even when an
    // object comes to stand on an overridden cell.
    void PlaceObject(IMapObject& object, engine::Vector2Int cell, bool ignoreLockedAreas,
                     bool ignoreOtherObjects) override {
        _baseMap.PlaceObject(object, cell, ignoreLockedAreas, ignoreOtherObjects);
    }
    void RemoveObject(IMapObject& object) override { _baseMap.RemoveObject(object); }
    void CalculateCellsAvailability() override { _baseMap.CalculateCellsAvailability(); }
    Entities UnblockCellsBlockedByOtherObjects(engine::Vector2Int start, int areaIndex) override {
        return _baseMap.UnblockCellsBlockedByOtherObjects(start, areaIndex);
    }

private:
    bool IsObsolete(const GameEntity& entity) const;
    // The result is a plain pointer that owns nothing, so don't keep it longer than the entity
    // lives.
    const GameEntity* FindNearestEntity(std::string_view id, engine::Vector2Int cell) const;

    // These are references, so the four objects must outlive this one, and an EntityMap can't be
    // assigned to.
    IMap& _baseMap;
    GameState& _gameState;
    ObsoleteDataProvider& _obsolete;
    MapLevelDataProvider& _mapLevel;

    // A vector and not a CellList, which would only point into the caller's memory.
    std::vector<engine::Vector2Int> _overriddenPositions;
    engine::Vector2Int _searchPosition;
    bool _foundSameEntity = false;
};

}  // namespace game
