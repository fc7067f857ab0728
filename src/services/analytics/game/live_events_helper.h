#pragma once

#include <string>

#include "engine/container/injected.h"

namespace game {

class LiveOpsDataProvider;
class OffersDataProvider;

// For other things that run for a time, such as an energy generator.
class IEventAnalyticsProvider {
public:
    virtual ~IEventAnalyticsProvider() = default;
    // Empty when it isn't running.
    virtual std::string GetShortInfo() = 0;
};

class LiveEventsHelper {
public:
    LiveEventsHelper(LiveOpsDataProvider& liveOps, OffersDataProvider& offers,
                     engine::All<IEventAnalyticsProvider> others)
        : _liveOps(liveOps), _offers(offers), _others(std::move(others)) {}

    // Gives "lottery_1;offer_3;".
    std::string GetLaunchedLiveEvents() const;

private:
    LiveOpsDataProvider& _liveOps;
    OffersDataProvider& _offers;
    engine::All<IEventAnalyticsProvider> _others;
};

}  // namespace game
