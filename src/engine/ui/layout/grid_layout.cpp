#include "engine/ui/layout/grid_layout.h"

#include "engine/scene/define_component.h"
#include "engine/ui/differs.h"
#include "engine/ui/layout/arranger.h"

DEFINE_COMPONENT(engine::GridLayout)

namespace engine {

bool GridLayout::TakeOwnChange() {
    return Differs(_seenColumns, Columns) | Differs(_seenCell, Cell) | Differs(_seenSpacing, Spacing) |
           Differs(_seenCentersLastRow, CentersLastRow);
}

int GridLayout::CountPlaced() const {
    int count = 0;
    ForEachPlaced([&count](Frame&) { ++count; });
    return count;
}

Vector2 GridLayout::ContentSize() const {
    int count = CountPlaced();
    if (count == 0) return {};
    int columns = std::clamp(Columns, 1, count);
    int rows = (count + columns - 1) / columns;
    return (Cell + Spacing) * Vector2{static_cast<float>(columns), static_cast<float>(rows)} - Spacing;
}

void GridLayout::PlaceChildren(const Rect& area) const {
    Vector2 size = ContentSize();
    Vector2 first = area.Position() + (area.Size() - size) * Align.Min + Vector2{0, size.Y - Cell.Y};
    int index = 0, columns = std::max(Columns, 1), count = CountPlaced();
    int missing = count > columns ? (columns - count % columns) % columns : 0;  // in the last row, which may be shorter
    Vector2 lastShift{CentersLastRow ? missing * (Cell.X + Spacing.X) / 2 : 0, 0};
    ForEachPlaced([&](Frame& child) {
        Vector2 steps{static_cast<float>(index % columns), -static_cast<float>(index / columns)};
        Vector2 corner = first + (Cell + Spacing) * steps;
        if (index >= count + missing - columns) corner += lastShift;
        Arranger::Put(child, child.Margin.Inside({corner.X, corner.Y, Cell.X, Cell.Y}));
        ++index;
    });
}

}  // namespace engine
