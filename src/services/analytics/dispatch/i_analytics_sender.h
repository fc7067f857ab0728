#pragma once

#include "services/analytics/dispatch/i_analytics_service.h"

namespace game {

// A destination for analytics events.
class IAnalyticsSender {
public:
    virtual ~IAnalyticsSender() = default;
    virtual engine::Task<> Initialize() = 0;
    virtual void ReportEvent(const std::string& message, const AnalyticsParameters& parameters, bool forceSend) = 0;
};

// Knows the id of this device in analytics.
class IDeviceIdProvider {
public:
    virtual ~IDeviceIdProvider() = default;
    virtual engine::Task<std::string> GetDeviceId() = 0;
};

}  // namespace game
