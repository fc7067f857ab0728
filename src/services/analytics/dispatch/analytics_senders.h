/*
 * Declares an event sender that needs no preparation and makes no use of forceSend.
 */
#pragma once

#include "engine/container/injected.h"
#include "services/analytics/dispatch/i_analytics_sender.h"

namespace game {

class ISimpleLogger;

// Writes each event to the log.
class AnalyticsLogSender final : public IAnalyticsSender {
public:
    explicit AnalyticsLogSender(engine::Named<ISimpleLogger, "Analytics"> logger) : _logger(logger) {}

    // Already finished, so it doesn't delay the senders that are initialized after it.
    engine::Task<> Initialize() override { return engine::DoneTask(); }
    void ReportEvent(const std::string& message, const AnalyticsParameters& parameters, bool forceSend) override;

private:
    ISimpleLogger& _logger;
};

}  // namespace game
