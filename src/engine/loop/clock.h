#pragma once

#include <cstdint>

namespace engine {

// The times of the running frame. Scaled time follows Scale, which only debugging changes.
struct FrameClock {
    float Delta = 0;          // seconds since the last frame, scaled
    float UnscaledDelta = 0;  // the same, unscaled
    double Time = 0;          // scaled seconds since start
    double UnscaledTime = 0;  // real seconds since start
    int64_t Frame = 0;
    float Scale = 1;

    void Advance(float seconds) {
        UnscaledDelta = seconds;
        Delta = seconds * Scale;
        UnscaledTime += UnscaledDelta;
        Time += Delta;
        ++Frame;
    }
};

}  // namespace engine
