#pragma once

#include <cstdint>

#include "engine/time/date_time.h"

namespace engine {

// The real date and time, from the device's clock. Tests can replace it by a SetClock.
DateTime UtcNow();
inline DateTime LocalNow() { return UtcNow().ToLocal(); }

// How long the device has been on, including sleep. Unlike the date, nobody can change this.
struct DeviceUptime {
    int64_t StartId = 0;  // different for each start of the device; 0 if the device doesn't tell
    TimeSpan Length;
};
DeviceUptime UptimeNow();

// Whether the network keeps the device's date correct. That isn't so just after the device has started, and after
// somebody has set the date by hand.
bool IsDateFromNetwork();

enum class DateSource { Player, Network };

// While it exists, UtcNow returns the given time plus the time of the frames that have run since.
class SetClock {
public:
    explicit SetClock(DateTime utc);
    ~SetClock();
    SetClock(const SetClock&) = delete;
    SetClock& operator=(const SetClock&) = delete;

    // Simulates an absence or a changed date, with the device off meanwhile.
    void Move(TimeSpan span);
    // Simulates that the device's date is changed while the device is on.
    void SetAhead(TimeSpan span, DateSource source = DateSource::Player);
    // Simulates that the game was closed while the device stayed on.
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
