/*
 * Declares a base class that delivers events to one report channel, and two senders built on it. A
 * derived class prepares the event in ReportEvent, passes it to Deliver, and tells through
 * IsSdkActive when its service can take events. The base class owns the waiting list and the
 * switch from waiting to direct sending.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/device/reports.h"
#include "engine/tasks/task.h"
#include "services/analytics/dispatch/i_analytics_sender.h"
#include "services/analytics/dispatch/i_analytics_service.h"

namespace engine {
class Device;
}

namespace game {

class AppAnalyticsInitializer;

// Passes events to one of the platform's services. Until that is active, they wait in their order.
class SdkSender : public IAnalyticsSender {
public:
    // Completes at once and doesn't wait for the service, since events reported too early are kept
    // by Deliver.
    engine::Task<> Initialize() final { return engine::DoneTask(); }

protected:
    SdkSender(engine::IReports& reports, engine::ReportChannel channel) : _reports(reports), _channel(channel) {}

    void Deliver(std::string name, AnalyticsParameters parameters, bool flush);
    bool IsActivated() const { return _isActivated; }

    engine::IReports& _reports;

private:
    // The flush request is stored with the event, so it still takes effect when the event is sent
    // later.
    struct WaitingEvent {
        std::string Name;
        AnalyticsParameters Parameters;
        bool Flush = false;
    };

    // SendWhenActive waits for this to become true. After that, _isActivated is used and this is
    // not asked again.
    virtual bool IsSdkActive() const = 0;
    engine::Task<> SendWhenActive();
    void Send(WaitingEvent event);

    const engine::ReportChannel _channel;
    // Filled only before the activation, and then emptied once.
    std::vector<WaitingEvent> _waiting;
    bool _isActivated = false;
};

class EventAnalyticsWrapper final : public SdkSender, public IDeviceIdProvider {
public:
    EventAnalyticsWrapper(engine::IReports& reports, engine::Device& device)
        : SdkSender(reports, engine::ReportChannel::Events), _device(device) {}

    void ReportEvent(const std::string& message, const AnalyticsParameters& parameters, bool forceSend) override;
    engine::Task<std::string> GetDeviceId() override;

private:
    bool IsSdkActive() const override { return _reports.IsStarted(engine::ReportChannel::Events); }

    engine::Device& _device;
};

// A second destination, which gets all values as texts. No installer binds it.
class AppAnalyticsWrapper final : public SdkSender {
public:
    AppAnalyticsWrapper(engine::IReports& reports, AppAnalyticsInitializer& initializer)
        : SdkSender(reports, engine::ReportChannel::AppAnalytics), _initializer(initializer) {}

    void ReportEvent(const std::string& message, const AnalyticsParameters& parameters, bool forceSend) override;

private:
    // Asks the initializer, not the channel. The channel is started earlier, before the outcome of
    // the user id is known.
    bool IsSdkActive() const override;

    AppAnalyticsInitializer& _initializer;
};

}  // namespace game
