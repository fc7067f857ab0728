#pragma once

#include "engine/container/injected.h"
#include "services/analytics/dispatch/i_analytics_sender.h"

namespace engine {
class Device;
class IReports;
}  // namespace engine

namespace game {

class ISimpleLogger;

// Writes each event to the log.
class AnalyticsLogSender final : public IAnalyticsSender {
public:
    explicit AnalyticsLogSender(engine::Named<ISimpleLogger, "Analytics"> logger) : _logger(logger) {}

    engine::Task<> Initialize() override { return engine::DoneTask(); }
    void ReportEvent(const std::string& message, const AnalyticsParameters& parameters, bool forceSend) override;

private:
    ISimpleLogger& _logger;
};

// Hands each event to the platform's reports, which on this machine only record it.
class PlatformAnalyticsSender final : public IAnalyticsSender, public IDeviceIdProvider {
public:
    PlatformAnalyticsSender(engine::IReports& reports, engine::Device& device) : _reports(reports), _device(device) {}

    engine::Task<> Initialize() override;
    void ReportEvent(const std::string& message, const AnalyticsParameters& parameters, bool forceSend) override;
    engine::Task<std::string> GetDeviceId() override;

private:
    engine::IReports& _reports;
    engine::Device& _device;
};

}  // namespace game
