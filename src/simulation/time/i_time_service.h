#pragma once

#include "engine/time/date_time.h"

namespace game {

// The game's clock: GameClock with an additional offset for testers. Everything that ends at a certain time uses it.
class ITimeService {
public:
    virtual ~ITimeService() = default;

    // Reads the offset from the loaded save.
    virtual void Initialize() = 0;
    // In UTC.
    virtual engine::DateTime Current() const = 0;
    virtual engine::DateTime CurrentLocal() const = 0;

    // The number of whole days since the time origin. It changes at midnight in local time.
    int DaySinceOrigin() const { return DaySinceOrigin(CurrentLocal()); }
    static int DaySinceOrigin(engine::DateTime date);
};

}  // namespace game
