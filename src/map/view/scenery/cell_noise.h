#pragma once

#include <cstdint>

#include "engine/math/vector.h"

namespace game {

// A value from 0 to 1 which is always the same for a cell. For random looks that must not use the game's random
// numbers.
constexpr float CellNoise(engine::Vector2Int cell, uint32_t channel) {
    uint32_t bits = static_cast<uint32_t>(cell.X) * 0x9E3779B1u + static_cast<uint32_t>(cell.Y) * 0x85EBCA77u +
                    channel * 0xC2B2AE3Du;
    bits = (bits ^ bits >> 15) * 0x2C1B3C6Du;
    bits = (bits ^ bits >> 12) * 0x297A2D39u;
    return static_cast<float>((bits ^ bits >> 15) >> 8) / (1 << 24);
}

}  // namespace game
