#pragma once

#include <cstdint>
#include <random>
#include <utility>

#include "engine/math/vector.h"

namespace engine {

// The only source of random numbers in the game. With a given seed, a whole run repeats exactly.
class Random {
public:
    // The random numbers of this run.
    static Random& Shared();

    void Seed(uint64_t seed) { _bits.seed(seed); }

    // From low up to high, without high. An empty range gives low.
    int Below(int low, int high) {
        if (high <= low) return low;
        return static_cast<int>(low +
                                static_cast<int64_t>(Draw(static_cast<uint64_t>(static_cast<int64_t>(high) - low))));
    }
    // From low to high, both included.
    int Between(int low, int high) {
        if (high <= low) return low;
        return static_cast<int>(
            low + static_cast<int64_t>(Draw(static_cast<uint64_t>(static_cast<int64_t>(high) - low) + 1)));
    }
    // From low to high, both possible.
    float Between(float low, float high) {
        return low + (high - low) * (static_cast<float>(_bits() >> 40) / 16777215.0f);
    }

    // Evenly distributed over the disc of radius 1.
    Vector2 InUnitCircle() {
        for (;;) {
            Vector2 point{Between(-1.0f, 1.0f), Between(-1.0f, 1.0f)};
            if (point.SquaredLength() <= 1) return point;
        }
    }

    template <class List>
    void Shuffle(List& list) {
        for (size_t i = list.size(); i > 1; --i) std::swap(list[i - 1], list[Draw(i)]);
    }

private:
    // Evenly distributed over 0 … count - 1, the same on every platform.
    uint64_t Draw(uint64_t count) {
        uint64_t limit = UINT64_MAX - UINT64_MAX % count;
        uint64_t bits;
        do bits = _bits();
        while (bits >= limit);
        return bits % count;
    }
    std::mt19937_64 _bits{std::random_device()()};
};

}  // namespace engine
