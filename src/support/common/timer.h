#pragma once

#include <stdexcept>

#include "engine/time/world_clock.h"

namespace game::support {

// Measures a duration by the device's clock, so a change of that clock moves the end.
class Timer {
public:
    // Throws std::out_of_range when the end would be after the last date of the calendar.
    explicit Timer(engine::TimeSpan duration) : _duration(duration) { Reset(); }

    bool IsWorking() const { return engine::UtcNow() < _threshold; }
    bool IsElapsed() const { return !IsWorking(); }
    void Reset() {
        engine::DateTime now = engine::UtcNow();
        if (_duration > engine::DateTime::Greatest() - now) throw std::out_of_range("a timer would never elapse");
        _threshold = now + _duration;
    }

private:
    engine::TimeSpan _duration;
    engine::DateTime _threshold;
};

}  // namespace game::support
