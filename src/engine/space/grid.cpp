/*
 * Converts between isometric cells and points of the world by way of the grid object's own units;
 * a Tilemap passes its calls on to the Grid that Layout finds.
 */
#include "engine/space/grid.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(engine::Grid)
DEFINE_COMPONENT(engine::Tilemap)

namespace engine {

Vector3 Grid::CellToWorld(Vector2Int cell) const {
    // Counted in half cells: cell (2, 1) gives (1, 5), which is (1.55, 3.875) for cells of 3.1 by
    // 1.55.
    Vector2 halves{static_cast<float>(cell.X - cell.Y), static_cast<float>(cell.X + cell.Y + 2)};
    Vector2 corner = Owner().ToWorld(halves * CellSize / 2);
    return {corner.X, corner.Y, Owner().Position().Z};
}

Vector2Int Grid::WorldToCell(Vector3 point) const {
    if (CellSize.X <= 0 || CellSize.Y <= 0) throw std::logic_error(Owner().Path() + ": the grid's cells have no size");
    Vector2 local = Owner().FromWorld(point.XY());
    float across = local.X / CellSize.X, up = local.Y / CellSize.Y;
    // The clamp keeps huge values within the range of int.
    auto whole = [](float cells) { return static_cast<int>(std::floor(std::clamp(cells, -1e9f, 1e9f))); };
    // A cell's top corner already belongs to the cell at X + 1, Y + 1.
    return {whole(up + across), whole(up - across)};
}

const Grid& Tilemap::Layout() const {
    if (const Grid* grid = Owner().GetAbove<Grid>()) return *grid;
    throw std::logic_error(Owner().Path() + ": a Tilemap needs a Grid on its object or above it");
}

}  // namespace engine
