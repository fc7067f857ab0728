#pragma once

#include <chrono>
#include <cstdint>
#include <random>

// Random numbers that other programs can reproduce. The game itself uses engine::Random.
namespace game::support {

class IRandom {
public:
    virtual ~IRandom() = default;
    virtual void SetSeed(int64_t seed) = 0;
    // From 0 or min up to max, without max itself. Returns min if max is below it, without drawing.
    virtual int GetInt(int max) = 0;
    virtual int GetInt(int min, int max) = 0;
    // From 0 to 1. Even without includeOne, the 128 greatest draws are rounded to 1.
    virtual float GetFloat(bool includeOne) = 0;
    virtual float GetFloat(float min, float max, bool includeMax) = 0;
};

// MT19937. Only the low 32 bits of a seed count.
class MersenneTwisterRandom final : public IRandom {
public:
    // Seeded with the milliseconds since the system's start.
    MersenneTwisterRandom()
        : MersenneTwisterRandom(std::chrono::steady_clock::now().time_since_epoch() / std::chrono::milliseconds(1)) {}
    explicit MersenneTwisterRandom(int64_t seed) : _mt(static_cast<uint32_t>(seed)) {}

    void SetSeed(int64_t seed) override { _mt.seed(static_cast<uint32_t>(seed)); }
    uint32_t GetRandomUInt32() { return static_cast<uint32_t>(_mt()); }
    // The same, unscaled.
    int GetInt() { return static_cast<int>(GetRandomUInt32()); }
    float GetFloat() { return static_cast<float>(GetRandomUInt32()); }

    int GetInt(int max) override { return static_cast<int>(Scaled(max)); }
    int GetInt(int min, int max) override {
        return max < min ? min : static_cast<int>(min + Scaled(int64_t{max} - min));
    }
    float GetFloat(bool includeOne) override {
        return static_cast<float>(GetRandomUInt32() / (includeOne ? kOutputs - 1 : kOutputs));
    }
    float GetFloat(float min, float max, bool includeMax) override {
        return min > max ? min : (max - min) * GetFloat(includeMax) + min;
    }

private:
    static constexpr double kOutputs = 4294967296.0;

    int64_t Scaled(int64_t span) { return static_cast<int64_t>(span / kOutputs * GetRandomUInt32()); }

    std::mt19937 _mt;
};

}  // namespace game::support
