/*
 * An integer cell that can be stored as a record, compared, added and used as a key in hashed
 * containers. An engine vector converts to it implicitly, but the way back needs a cast.
 */
#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "engine/math/vector.h"
#include "engine/records/describe.h"

namespace game {

// A cell as stored records have it: {"x":1,"y":2}.
struct SerializableVector2Int {
    constexpr SerializableVector2Int() = default;
    constexpr SerializableVector2Int(int x, int y) : x(x), y(y) {}
    constexpr SerializableVector2Int(engine::Vector2Int vector) : x(vector.X), y(vector.Y) {}
    constexpr explicit operator engine::Vector2Int() const { return {x, y}; }

    int x = 0;
    int y = 0;

    constexpr bool operator==(const SerializableVector2Int&) const = default;
    constexpr SerializableVector2Int operator+(SerializableVector2Int other) const {
        return {x + other.x, y + other.y};
    }
    constexpr int32_t Hash() const {
        // Unsigned arithmetic lets large or negative coordinates wrap around instead of
        // overflowing. (1, 2) gives 8993 + 23 + 2 = 9018. Different cells can share a hash: (0,
        // 23) and (1, 0) both give 9016.
        return static_cast<int32_t>(8993u + 23u * static_cast<uint32_t>(x) + static_cast<uint32_t>(y));
    }
    // "(1; 2)"
    std::string ToText() const;

    RECORD(SerializableVector2Int, x, y)
};

}  // namespace game

template <>
struct std::hash<game::SerializableVector2Int> {
    size_t operator()(game::SerializableVector2Int vector) const { return static_cast<size_t>(vector.Hash()); }
};
