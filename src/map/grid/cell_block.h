#pragma once

#include <span>

#include "engine/math/vector.h"

namespace game {

// Cells that a function only reads. Use `{}` for none.
using CellList = std::span<const engine::Vector2Int>;

// A rectangle of cells, from its lowest X and Y. Loops go row by row: X is the outer loop, Y the inner one.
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

    // Both stop at the first cell that decides the result.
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

// The size, but at least one cell in each direction.
constexpr engine::Vector2Int AtLeastOneCell(engine::Vector2Int size) {
    return {size.X < 1 ? 1 : size.X, size.Y < 1 ? 1 : size.Y};
}

}  // namespace game
