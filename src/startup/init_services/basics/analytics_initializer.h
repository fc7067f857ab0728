#pragma once

#include "startup/base_init_service.h"

namespace game {

class AnalyticsDataProvider;
class AnalyticsService;
class ITimeService;

// Starts the currency counters and makes a new player's analytics record.
class AnalyticsInitializer final : public BaseInitService {
public:
    AnalyticsInitializer(ApplicationEntry& entry, AnalyticsService& analytics, AnalyticsDataProvider& data,
                         ITimeService& time)
        : BaseInitService(entry), _analytics(analytics), _data(data), _time(time) {}

    engine::Task<> Init() override;

private:
    AnalyticsService& _analytics;
    AnalyticsDataProvider& _data;
    ITimeService& _time;
};

}  // namespace game
