#pragma once

#include <span>

#include "engine/math/vector.h"

namespace game {

// Cells that an operation only reads; `{}` for none.
using CellList = std::span<const engine::Vector2Int>;

// A rectangle of cells from its lowest X and Y. Walked row by row: X outer, Y inner.
struct CellBlock {
    engine::Vector2Int Origin;
    engine::Vector2Int Size{1, 1};

    constexpr bool IsEmpty() const { return Size.X <= 0 || Size.Y <= 0; }
    constexpr bool Contains(engine::Vector2Int cell) const {
        return cell.X >= Origin.X && cell.X < Origin.X + Size.X && cell.Y >= Origin.Y && cell.Y < Origin.Y + Size.Y;
    }

    struct Iterator {
        engine::Vector2Int Cell;
        int FirstY;
        int EndY;

        constexpr engine::Vector2Int operator*() const { return Cell; }
        constexpr Iterator& operator++() {
            if (++Cell.Y == EndY) Cell = {Cell.X + 1, FirstY};
            return *this;
        }
        constexpr bool operator==(const Iterator& other) const { return Cell == other.Cell; }
    };
    constexpr Iterator begin() const { return {Origin, Origin.Y, Origin.Y + Size.Y}; }
    constexpr Iterator end() const { return IsEmpty() ? begin() : Iterator{{Origin.X + Size.X, Origin.Y}, 0, 0}; }

    // Both stop at the first cell that decides.
    template <class Test>
    constexpr bool Any(Test test) const {
        for (engine::Vector2Int cell : *this) {
            if (test(cell)) return true;
        }
        return false;
    }
    template <class Test>
    constexpr bool All(Test test) const {
        return !Any([&test](engine::Vector2Int cell) { return !test(cell); });
    }
};

// A size that counts as at least one cell each way.
constexpr engine::Vector2Int AtLeastOneCell(engine::Vector2Int size) {
    return {size.X < 1 ? 1 : size.X, size.Y < 1 ? 1 : size.Y};
}

}  // namespace game
