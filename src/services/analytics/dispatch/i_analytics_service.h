#pragma once

#include <string>

#include "engine/json/json.h"
#include "engine/tasks/task.h"
#include "engine/time/format_time.h"

namespace game {

// Named values in the order in which they were added.
using AnalyticsParameters = engine::Json::Object;

// A date as the value of a parameter: {"ends", AnalyticsDate(end)}. The hours count to twelve, as the receivers expect.
inline engine::Json AnalyticsDate(engine::DateTime date) { return engine::FormatTime(date, "yyyy-MM-dd hh:mm:ss"); }

// Adds the same parameters to every event.
class IGlobalAnalyticsParametersProvider {
public:
    virtual ~IGlobalAnalyticsParametersProvider() = default;
    virtual void AppendParameters(AnalyticsParameters& dataToAppend) = 0;
};

// The one road of all analytics events. Features report through the game's AnalyticsService, which stands on this.
class IAnalyticsService {
public:
    virtual ~IAnalyticsService() = default;
    // Never fails: an event that can't be sent is logged and dropped. With `flush`, senders deliver at once.
    virtual void SendEvent(std::string eventName, AnalyticsParameters args, bool flush) = 0;
    virtual void AddGlobalProvider(IGlobalAnalyticsParametersProvider& globalProvider) = 0;
    virtual void RemoveGlobalProvider(IGlobalAnalyticsParametersProvider& globalProvider) = 0;
};

class IAnalyticsServiceLoader {
public:
    virtual ~IAnalyticsServiceLoader() = default;
    // Events wait until this has succeeded.
    virtual engine::Task<> InitAsync() = 0;
};

}  // namespace game
