#pragma once

#include <memory>

#include "engine/scene/ref.h"
#include "map/areas/area.h"
#include "map/grid/i_map_object.h"
#include "map/levels/level_config.h"

namespace game {

class LevelCellView;

// One cell of the loaded level. It lives as long as its Level.
class LevelCell {
public:
    LevelCell(engine::Vector2Int position, game::Area& area, const LevelConfig::Cell& config);

    const int PosX;
    const int PosY;
    game::Area& Area;
    const LevelConfig::Cell& Config;
    const bool IsAccessible;
    const bool IgnoreFog;
    const uint8_t BiomeIndex;
    const game::BlockDirections BlockDirections;
    const engine::Vector2Int RemoveGeneratorPos;
    engine::Ref<LevelCellView> CellView;

    engine::Vector2Int Position() const { return {PosX, PosY}; }

    // The object on this cell, or null. An obstructed entity holds no cell; IMap::GetObjectOnCell also finds that.
    IMapObject* MapObject() const { return _mapObject.get(); }
    GameEntity* Entity() const { return _mapObject ? _mapObject->AsEntity() : nullptr; }
    // Throws a MapException when the cell is taken.
    void PlaceObject(IMapObject& object);
    void RemoveObject() { _mapObject = nullptr; }

    // Whether the cell is hidden from the player. Every cell is hidden until it is uncovered.
    bool IsBlockedByOtherObjects() const { return _isBlocked; }
    // Also updates the availability and the look of the entity on the cell.
    void SetIsBlockedFromOtherObjects(bool isBlocked);

    ObjectAvailability Availability() const;
    // Whether the player can use this cell: it is accessible, unlocked and not blocked.
    bool IsOpen() const { return IsAccessible && !_isBlocked && Area.IsUnlocked(); }

private:
    bool _isBlocked = true;
    std::shared_ptr<IMapObject> _mapObject;
};

}  // namespace game
