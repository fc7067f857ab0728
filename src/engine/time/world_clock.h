#pragma once

#include "engine/time/date_time.h"

namespace engine {

// The date and time of the world outside: the device's, unless a SetClock exists.
DateTime UtcNow();
inline DateTime LocalNow() { return UtcNow().ToLocal(); }

// While it lives, the world's clock shows the given time plus that of the frames run since.
class SetClock {
public:
    explicit SetClock(DateTime utc);
    ~SetClock();
    SetClock(const SetClock&) = delete;
    SetClock& operator=(const SetClock&) = delete;

    // As if the player had been away, or had changed the device's clock.
    void Move(TimeSpan span) { _now += span; }

private:
    friend DateTime UtcNow();
    friend class FrameLoop;
    static void PassFrame(float seconds);

    DateTime _now;
};

}  // namespace engine
