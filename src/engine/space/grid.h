#pragma once

#include "engine/math/vector.h"
#include "engine/scene/component.h"

namespace engine {

// Isometric cells around its object: x runs up to the right, y up to the left.
class Grid : public Component {
public:
    // Width and height of a cell's diamond.
    Vector2 CellSize{3.1f, 1.55f};
    RECORD_FROM(Component, Grid, CellSize)

    // The tile's top corner; its centre lies half a cell lower. Cell (0, 0) stands on the object with its lowest.
    Vector3 CellToWorld(Vector2Int cell) const;
    Vector2Int WorldToCell(Vector3 point) const;
};

// The part of a grid that a level uses. It stands on the grid's object or below it.
class Tilemap : public Component {
public:
    Vector2Int Size;
    RECORD_FROM(Component, Tilemap, Size)

    Vector3 CellToWorld(Vector2Int cell) const { return Layout().CellToWorld(cell); }
    Vector2Int WorldToCell(Vector3 point) const { return Layout().WorldToCell(point); }

private:
    const Grid& Layout() const;
};

}  // namespace engine
