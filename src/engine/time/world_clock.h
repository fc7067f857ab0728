#pragma once

#include <cstdint>

#include "engine/time/date_time.h"

namespace engine {

// The date and time of the world outside: the device's, unless a SetClock exists.
DateTime UtcNow();
inline DateTime LocalNow() { return UtcNow().ToLocal(); }

// How long the device has been on, its sleep included. Unlike its date, nobody can set this.
struct DeviceUptime {
    int64_t StartId = 0;  // another one for each start of the device; 0 where it tells none
    TimeSpan Length;
};
DeviceUptime UptimeNow();

// Whether the network keeps the device's date right. It doesn't yet when the device has just started, nor any more once
// somebody has set the date by hand.
bool IsDateFromNetwork();

enum class DateSource { Player, Network };

// While it lives, the world's clock shows the given time plus that of the frames run since.
class SetClock {
public:
    explicit SetClock(DateTime utc);
    ~SetClock();
    SetClock(const SetClock&) = delete;
    SetClock& operator=(const SetClock&) = delete;

    // As if the player had been away, or had found another date, with the device off meanwhile.
    void Move(TimeSpan span);
    // As if the device's date had been set while it is on.
    void SetAhead(TimeSpan span, DateSource source = DateSource::Player);
    // As if the game had been closed on a device that stays on.
    void RunOn(TimeSpan span);

private:
    friend DateTime UtcNow();
    friend DeviceUptime UptimeNow();
    friend bool IsDateFromNetwork();
    friend class FrameLoop;
    static void PassFrame(float seconds);

    DateTime _now;
    DeviceUptime _uptime{.StartId = 0, .Length = {TimeSpan::kTicksPerDay}};
    bool _isFromNetwork = true;
};

}  // namespace engine
