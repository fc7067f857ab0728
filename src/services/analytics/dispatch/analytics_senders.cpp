#include "services/analytics/dispatch/analytics_senders.h"

#include "engine/device/device.h"
#include "engine/device/reports.h"
#include "framework/loggers/i_simple_logger.h"

using namespace engine;

namespace game {

void AnalyticsLogSender::ReportEvent(const std::string& message, const AnalyticsParameters& parameters, bool) {
    if (!_logger.IsOn(LogLevel::Info)) return;
    try {
        _logger.Info(message + " " + Json(parameters).ToText());
    } catch (...) {
        _logger.Error(std::current_exception());
    }
}

Task<> PlatformAnalyticsSender::Initialize() {
    _reports.Start(ReportChannel::Events);
    co_return;
}

void PlatformAnalyticsSender::ReportEvent(const std::string& message, const AnalyticsParameters& parameters, bool) {
    _reports.Send(ReportChannel::Events, message, parameters);
}

Task<std::string> PlatformAnalyticsSender::GetDeviceId() { co_return _device.Id(); }

}  // namespace game
