#pragma once

#include <optional>

#include "engine/math/vector.h"

namespace game {

class CameraRoot;
class IMap;
class LevelObjectView;

enum class SelectionType {
    Cell = 0,   // a cell of the grid was touched
    World = 1,  // the picture of an entity was touched
};

struct Selection {
    SelectionType Type = SelectionType::Cell;
    std::optional<engine::Vector2Int> Cell;
};

// Finds what the player has touched: the entity in front at this point, or else the cell.
class SelectionService {
public:
    SelectionService(CameraRoot& cameraRoot, IMap& map) : _cameraRoot(cameraRoot), _map(map) {}

    Selection GetCellPositionFromScreen(engine::Vector2 position, bool excludeInaccessible) const;
    Selection GetCellPositionFromWorld(engine::Vector3 position, bool excludeInaccessible) const;
    LevelObjectView* GetLevelObjectFromWorld(engine::Vector2 position) const;

private:
    CameraRoot& _cameraRoot;
    IMap& _map;
};

}  // namespace game
