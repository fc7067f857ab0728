#pragma once

#include "engine/time/date_time.h"

namespace game {

// What reports tell of the running events.
class ILiveOpsAnalyticsHelper {
public:
    virtual ~ILiveOpsAnalyticsHelper() = default;
    virtual engine::DateTime GetParkHealingLaunchDate() const = 0;
};

class NoLiveOpsAnalytics final : public ILiveOpsAnalyticsHelper {
public:
    engine::DateTime GetParkHealingLaunchDate() const override { return {}; }
};

}  // namespace game
