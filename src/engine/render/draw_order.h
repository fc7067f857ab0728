#pragma once

#include <algorithm>
#include <bit>
#include <cstdint>

namespace engine {

// The place in the one order of world and UI, back to front. Equal places keep the order in which they were added.
struct DrawOrder {
    int Layer = 0;    // -128 to 127
    int Order = 0;    // up to eight millions either way
    float Depth = 0;  // What is deeper is covered; on the board that is what stands higher on the screen.

    // Sorts like the members: a greater key covers a smaller one.
    constexpr uint64_t Key() const {
        auto layer = static_cast<uint64_t>(std::clamp(Layer, -128, 127) + 128);
        auto order = static_cast<uint64_t>(std::clamp(Order, -(1 << 23), (1 << 23) - 1) + (1 << 23));
        auto bits = std::bit_cast<uint32_t>(-Depth + 0.0f);
        // Floats sort like integers once negative ones are turned round.
        uint32_t depth = bits & 0x80000000u ? ~bits : bits | 0x80000000u;
        return layer << 56 | order << 32 | depth;
    }
};

}  // namespace engine
