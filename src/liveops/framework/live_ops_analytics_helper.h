#pragma once

#include "engine/time/date_time.h"

namespace game {

class BaseLiveOpsProcessor;
class ILiveOpsesService;
class ITimeService;

// Adds the running events to analytics.
class LiveOpsAnalyticsHelper {
public:
    LiveOpsAnalyticsHelper(ILiveOpsesService& liveOpses, ITimeService& time) : _liveOpses(liveOpses), _time(time) {}

    // The present time when processor is null.
    engine::DateTime GetLaunchDate(const BaseLiveOpsProcessor* processor) const;
    engine::DateTime GetParkHealingLaunchDate() const;

private:
    const ILiveOpsesService& _liveOpses;
    const ITimeService& _time;
};

}  // namespace game
