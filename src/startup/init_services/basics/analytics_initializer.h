#pragma once

#include "startup/base_init_service.h"

namespace game {

class AbGroupAnalyticsProvider;
class AnalyticsDataProvider;
class AnalyticsService;
class ITimeService;

// Starts the currency counters, makes a new player's analytics record, and reports changed A/B groups.
class AnalyticsInitializer final : public BaseInitService {
public:
    AnalyticsInitializer(ApplicationEntry& entry, AnalyticsService& analytics, AnalyticsDataProvider& data,
                         ITimeService& time, AbGroupAnalyticsProvider& abGroups)
        : BaseInitService(entry), _analytics(analytics), _data(data), _time(time), _abGroups(abGroups) {}

    engine::Task<> Init() override;

private:
    AnalyticsService& _analytics;
    AnalyticsDataProvider& _data;
    ITimeService& _time;
    AbGroupAnalyticsProvider& _abGroups;
};

}  // namespace game
