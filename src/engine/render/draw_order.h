#pragma once

#include <algorithm>
#include <bit>
#include <cstdint>

namespace engine {

// The place in the common order of the world and the UI, from back to front. Items with the same place stay in the
// order in which they were added.
struct DrawOrder {
    int Layer = 0;    // -128 to 127
    int Order = 0;    // up to eight million, positive or negative
    float Depth = 0;  // Deeper things are covered. On the board, that is what is higher on the screen.

    // Gives the same order as the members: a greater key covers a smaller one.
    constexpr uint64_t Key() const {
        auto layer = static_cast<uint64_t>(std::clamp(Layer, -128, 127) + 128);
        auto order = static_cast<uint64_t>(std::clamp(Order, -(1 << 23), (1 << 23) - 1) + (1 << 23));
        auto bits = std::bit_cast<uint32_t>(-Depth + 0.0f);
        // The bits of floats sort like integers if those of negative floats are inverted.
        uint32_t depth = bits & 0x80000000u ? ~bits : bits | 0x80000000u;
        return layer << 56 | order << 32 | depth;
    }
};

}  // namespace engine
