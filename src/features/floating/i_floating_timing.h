#pragma once

#include "engine/time/date_time.h"

namespace game {

// When floating gifts come on the loaded map, for the debug overlay.
class IFloatingTiming {
public:
    virtual ~IFloatingTiming() = default;

    virtual int IntervalIndex() const = 0;
    // Seconds until the next wave; below 0 while a wave's gifts appear.
    virtual double WaveSpawnInterval() const = 0;
    // When the interval starts over, by the game's clock.
    virtual engine::DateTime NextIntervalReset() const = 0;
    virtual int GiftsToSpawn() const = 0;
};

}  // namespace game
