#pragma once

#include <vector>

#include "engine/math/vector.h"
#include "engine/scene/component.h"

// These help to author templates: each arranges objects when Place is called.
namespace game {

// In rows and columns.
class GridPlacer : public engine::Component {
public:
    engine::Vector2 Size;  // the distance between columns, and between rows
    engine::Vector2 Offset;
    engine::Vector2 AxisVector;  // how far each row is shifted along x, and each column along y
    float Angle = 0;             // in degrees, anticlockwise
    int RowSize = 1;
    bool ReverseRows = false;
    bool ReverseColumns = false;
    std::vector<engine::Ref<engine::Object>> Objects;
    RECORD_FROM(engine::Component, GridPlacer, Size, Offset, AxisVector, Angle, RowSize, ReverseRows, ReverseColumns,
                Objects)

    void Place();
};

// Puts them at the positions in a list.
class PositionPlacer : public engine::Component {
public:
    struct SceneObjectPosition {
        engine::Ref<engine::Object> Object;
        engine::Vector2 Position;
        RECORD(SceneObjectPosition, Object, Position)
    };

    engine::Vector2 Offset;
    engine::Vector2 Scale{1, 1};
    std::vector<SceneObjectPosition> Objects;
    RECORD_FROM(engine::Component, PositionPlacer, Offset, Scale, Objects)

    void Place();
};

}  // namespace game
