#pragma once

#include "engine/time/date_time.h"

namespace game {

// The game's clock: GameClock, plus a debug offset. Every expiry is measured against it.
class ITimeService {
public:
    virtual ~ITimeService() = default;

    // Takes the offset from the loaded save.
    virtual void Initialize() = 0;
    // In UTC.
    virtual engine::DateTime Current() const = 0;
    virtual engine::DateTime CurrentLocal() const = 0;

    // Whole days since the time origin; the count changes at local midnight.
    int DaySinceOrigin() const { return DaySinceOrigin(CurrentLocal()); }
    static int DaySinceOrigin(engine::DateTime date);
};

}  // namespace game
