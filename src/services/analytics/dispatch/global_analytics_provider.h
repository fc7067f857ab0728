#pragma once

#include "services/analytics/dispatch/i_analytics_service.h"

namespace game {

// A provider that adds its parameters to every event as long as it exists.
class GlobalAnalyticsProvider : public IGlobalAnalyticsParametersProvider {
public:
    explicit GlobalAnalyticsProvider(IAnalyticsService& dispatcher) : _dispatcher(dispatcher) {
        dispatcher.AddGlobalProvider(*this);
    }
    GlobalAnalyticsProvider(const GlobalAnalyticsProvider&) = delete;
    ~GlobalAnalyticsProvider() override { _dispatcher.RemoveGlobalProvider(*this); }

private:
    IAnalyticsService& _dispatcher;
};

}  // namespace game
