/*
 * Logs an event as its name followed by its parameters in JSON.
 */
#include "services/analytics/dispatch/analytics_senders.h"

#include "framework/loggers/i_simple_logger.h"

using namespace engine;

namespace game {

void AnalyticsLogSender::ReportEvent(const std::string& message, const AnalyticsParameters& parameters, bool) {
    // Checked first, so that no JSON is built for a message that would be dropped.
    if (!_logger.IsOn(LogLevel::Info)) return;
    try {
        _logger.Info(message + " " + Json(parameters).ToText());
    } catch (...) {
        _logger.Error(std::current_exception());
    }
}

}  // namespace game
