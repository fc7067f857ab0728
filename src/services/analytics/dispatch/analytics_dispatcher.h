/*
 * Declares one object behind two interfaces, one for sending events and one for initialization.
 * Both depend on the same queue and flag, so they must be served by the same instance.
 */
#pragma once

#include <utility>
#include <vector>

#include "engine/container/injected.h"
#include "services/analytics/dispatch/i_analytics_service.h"

namespace game {

class IAnalyticsSender;
class ISimpleLogger;

namespace core {

// Adds the global parameters to each event, and passes it to every sender.
class AnalyticsService final : public IAnalyticsService, public IAnalyticsServiceLoader {
public:
    AnalyticsService(engine::All<IAnalyticsSender> senders, engine::Named<ISimpleLogger, "Analytics"> logger);

    void SendEvent(std::string eventName, AnalyticsParameters args, bool flush) override;
    void AddGlobalProvider(IGlobalAnalyticsParametersProvider& globalProvider) override;
    void RemoveGlobalProvider(IGlobalAnalyticsParametersProvider& globalProvider) override;
    engine::Task<> InitAsync() override;

private:
    void AddGlobalParameters(AnalyticsParameters& parameters) const;

    engine::All<IAnalyticsSender> _senders;
    ISimpleLogger& _logger;
    // Not owned. A provider must be removed before it is destroyed, since each event that is sent
    // calls it.
    std::vector<IGlobalAnalyticsParametersProvider*> _globalProviders;
    // Events from before initialization, still without global parameters.
    std::vector<std::pair<std::string, AnalyticsParameters>> _queue;
    bool _isInitialized = false;
};

}  // namespace core
}  // namespace game
