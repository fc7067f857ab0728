/*
 * Defines a frame rate report and the interface that hands it to subscribers through the
 * ReportReady event.
 */
#pragma once

#include "engine/events/event.h"

namespace game {

struct FpsReport {
    float AverageFps = 0;
    float MedianFps = 0;
    int SpikesCount = 0;
    int Ram = 0;
};

// Measures the frame rate.
class IFpsCounter {
public:
    virtual ~IFpsCounter() = default;
    virtual void SetReportRateTime(float seconds) = 0;

    engine::Event<const FpsReport&> ReportReady;
};

}  // namespace game
