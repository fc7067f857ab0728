#pragma once

#include <cstdint>

#include "engine/random/random.h"
#include "engine/time/world_clock.h"

namespace game::support {

// Fast random numbers (xorshift), including both limits. Without a seed other than 0, every draw gives the lower limit.
class XorRandomUtility {
public:
    static constexpr double kMaxRatio = 1.0 / UINT32_MAX;

    void Init(uint32_t seed) { _r = seed; }
    // Never 0.
    static uint32_t SeedFromDate() {
        auto seed = static_cast<uint32_t>(engine::UtcNow().Ticks());
        return seed != 0 ? seed : static_cast<uint32_t>(engine::Random::Shared().Below(1, INT32_MAX));
    }

    void Shift() {
        _r ^= _r << 21;
        _r ^= _r >> 3;
        _r ^= _r << 4;
    }
    float GetFloat(float n) { return static_cast<float>(Next() * n); }
    float GetFloat(float min, float max) { return GetFloat(max - min) + min; }
    // Cut toward zero.
    int GetInt(int n) { return GetInt(0, n); }
    int GetInt(int min, int max) { return static_cast<int>(Next() * (double(max) - min) + min); }

private:
    double Next() {
        Shift();
        return _r * kMaxRatio;
    }

    uint32_t _r = 0;
};

}  // namespace game::support
