/*
 * Passes analytics events to the platform's report channels, and keeps them back until the service
 * is active. ReportEvent logs the event and calls Deliver, which sends it at once or adds it to
 * the waiting list. The first waiting event starts SendWhenActive, which later sends the whole
 * list in order.
 */
#include "services/analytics/sdks/sdk_senders.h"

#include <utility>

#include "engine/device/device.h"
#include "engine/json/json.h"
#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "engine/strings/format.h"
#include "engine/tasks/wait.h"
#include "services/analytics/sdks/sdk_starters.h"
#include "support/server/request_signing.h"

namespace game {

using namespace engine;

namespace {

// Null becomes an empty text, and a text stays without JSON quotes. Other values use their JSON
// form, so the number 5 becomes "5".
std::string PlainText(const Json& value) {
    return value.IsNull() ? "" : value.IsText() ? value.AsText() : value.ToText();
}

std::string AsPairs(const AnalyticsParameters& parameters) {
    std::string pairs;
    // For the log only: level 3 and map zoo become "level:3,map:zoo". Separators inside values are
    // not escaped.
    for (const auto& [key, value] : parameters)
        pairs.append(pairs.empty() ? "" : ",").append(key).append(":").append(PlainText(value));
    return pairs;
}

}  // namespace

void SdkSender::Deliver(std::string name, AnalyticsParameters parameters, bool flush) {
    WaitingEvent event{std::move(name), std::move(parameters), flush};
    if (_isActivated) return Send(std::move(event));
    // The service may never be ready, so the number of waiting events is limited.
    constexpr size_t kMostWaiting = 500;
    // When the list is full, the new event is dropped and the 500 older ones are kept.
    if (_waiting.size() == kMostWaiting) return;
    _waiting.push_back(std::move(event));
    // Only the step from 0 to 1 events starts the wait, so a single task empties the list.
    if (_waiting.size() == 1) SendWhenActive().Forget();
}

Task<> SdkSender::SendWhenActive() {
    co_await Until([this] { return IsSdkActive(); });
    // Set before the list is taken, so that events reported from now on go directly to Send and
    // none is added to a list that nobody empties.
    _isActivated = true;
    for (WaitingEvent& event : std::exchange(_waiting, {})) Guarded("analytics", [&] { Send(std::move(event)); });
}

void SdkSender::Send(WaitingEvent event) {
    _reports.Send(_channel, std::move(event.Name), std::move(event.Parameters));
    // The flush comes after the event has been handed over, so that it covers this event too.
    if (event.Flush) _reports.Flush(_channel);
}

void EventAnalyticsWrapper::ReportEvent(const std::string& message, const AnalyticsParameters& parameters,
                                        bool forceSend) {
    LogWarning(Format("Report event at Frame={0}, Active={1}: {2} => {3}", FrameLoop::Current().Clock().Frame,
                      IsActivated(), message, AsPairs(parameters)));
    Deliver(message, parameters, forceSend);
}

// Not the device's id itself, because that gives access to the player's backup.
Task<std::string> EventAnalyticsWrapper::GetDeviceId() { co_return ToUuid(_device.Id()); }

void AppAnalyticsWrapper::ReportEvent(const std::string& message, const AnalyticsParameters& parameters, bool) {
    LogWarning(
        Format("Log event at Frame={0}: {1} => {2}", FrameLoop::Current().Clock().Frame, message, AsPairs(parameters)));
    AnalyticsParameters texts;
    // Numbers and other values are turned into texts here. The caller's parameters stay unchanged,
    // and its request to send at once is not passed on.
    for (const auto& [key, value] : parameters) texts[key] = PlainText(value);
    Deliver(message, std::move(texts), false);
}

bool AppAnalyticsWrapper::IsSdkActive() const { return _initializer.IsActive(); }

}  // namespace game
