/*
 * Passes events to the senders once these are initialized, and holds them in a queue until then.
 * InitAsync sets the flag before it empties the queue, since SendEvent would otherwise queue the
 * same events again. Global parameters are added on sending, so a queued event gets their values
 * from that later moment.
 */
#include "services/analytics/dispatch/analytics_dispatcher.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/loggers/i_simple_logger.h"
#include "services/analytics/dispatch/i_analytics_sender.h"

using namespace engine;

namespace game::core {

AnalyticsService::AnalyticsService(All<IAnalyticsSender> senders, Named<ISimpleLogger, "Analytics"> logger)
    : _senders(std::move(senders)), _logger(logger) {}

void AnalyticsService::SendEvent(std::string eventName, AnalyticsParameters args, bool flush) {
    if (!_isInitialized) {
        // Some senders may never be ready. Then the events from the start are the most important ones to keep.
        constexpr size_t kMostQueued = 500;
        if (_queue.size() < kMostQueued) _queue.emplace_back(std::move(eventName), std::move(args));
        return;
    }
    try {
        AddGlobalParameters(args);
        for (IAnalyticsSender& sender : _senders) sender.ReportEvent(eventName, args, flush);
    } catch (...) {
        _logger.Error(Format("Cant send: [{0}] {1}", eventName, DescribeException(std::current_exception())));
    }
}

void AnalyticsService::AddGlobalParameters(AnalyticsParameters& parameters) const {
    for (IGlobalAnalyticsParametersProvider* provider : _globalProviders) {
        AnalyticsParameters globals;
        provider->AppendParameters(globals);
        for (auto& [key, value] : globals) {
            // A key that the event or an earlier provider already has stops the event: SendEvent
            // logs the exception, and no sender is called.
            if (!parameters.TryAdd(key, std::move(value)))
                throw std::invalid_argument("the key " + key + " is there twice");
        }
    }
}

void AnalyticsService::AddGlobalProvider(IGlobalAnalyticsParametersProvider& globalProvider) {
    _globalProviders.push_back(&globalProvider);
}

void AnalyticsService::RemoveGlobalProvider(IGlobalAnalyticsParametersProvider& globalProvider) {
    auto found = std::ranges::find(_globalProviders, &globalProvider);
    if (found != _globalProviders.end()) _globalProviders.erase(found);
}

Task<> AnalyticsService::InitAsync() {
    // The senders start one after another. If one throws or never finishes, the flag stays false
    // and events go on being queued up to the limit.
    for (IAnalyticsSender& sender : _senders) co_await sender.Initialize();
    _isInitialized = true;
    // The queue doesn't hold the caller's flush flag, so waiting events are all sent with true.
    for (auto& [name, parameters] : std::exchange(_queue, {})) SendEvent(std::move(name), std::move(parameters), true);
}

}  // namespace game::core
