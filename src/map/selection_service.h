#pragma once

#include <optional>

#include "engine/math/vector.h"

namespace game {

class CameraRoot;
class IMap;
class LevelObjectView;

enum class SelectionType {
    Cell = 0,   // the grid answered
    World = 1,  // the picture of an entity lies under the point
};

struct Selection {
    SelectionType Type = SelectionType::Cell;
    std::optional<engine::Vector2Int> Cell;
};

// What the player touched: the front-most entity under a point, else the cell there.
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
