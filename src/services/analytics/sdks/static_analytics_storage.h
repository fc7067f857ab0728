#pragma once

#include <deque>
#include <string>

#include "engine/tasks/task.h"
#include "services/analytics/dispatch/i_analytics_sender.h"
#include "services/analytics/dispatch/i_analytics_service.h"

namespace game {

struct SdkSettings;

// The latest events of this run as JSON, for diagnostic tools.
class StaticStorage {
public:
    explicit StaticStorage(const SdkSettings& settings);

    // If there are too many, the oldest event is removed, and a warning logged.
    void AddEvent(std::string eventString);
    const std::deque<std::string>& Events() const { return _events; }

private:
    const size_t _capacity;
    std::deque<std::string> _events;
    size_t _count = 0;  // includes removed events
};

class StaticAnalyticsStorage final : public IAnalyticsSender {
public:
    explicit StaticAnalyticsStorage(StaticStorage& storage) : _storage(storage) {}

    engine::Task<> Initialize() override { return engine::DoneTask(); }
    // Throws for a parameter with the name "EventName" or "timestamp".
    void ReportEvent(const std::string& message, const AnalyticsParameters& parameters, bool forceSend) override;

private:
    StaticStorage& _storage;
};

}  // namespace game
