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

    // The top corner of the cell; its centre is half a cell lower. The lowest corner of cell (0, 0) is at the object's
    // position.
    Vector3 CellToWorld(Vector2Int cell) const;
    Vector2Int WorldToCell(Vector3 point) const;
};

// The part of a grid that a level uses. It is on the grid's object or below it.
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
