#pragma once

#include <string>

#include "engine/json/json.h"
#include "engine/tasks/task.h"
#include "engine/time/format_time.h"

namespace game {

// Named values in the order in which they were added.
using AnalyticsParameters = engine::Json::Object;

// A date as the value of a parameter: {"ends", AnalyticsDate(end)}. Hours are written with the 12-hour clock, because
// the receivers expect that.
inline engine::Json AnalyticsDate(engine::DateTime date) { return engine::FormatTime(date, "yyyy-MM-dd hh:mm:ss"); }

// Adds the same parameters to every event.
class IGlobalAnalyticsParametersProvider {
public:
    virtual ~IGlobalAnalyticsParametersProvider() = default;
    virtual void AppendParameters(AnalyticsParameters& dataToAppend) = 0;
};

// All analytics events are sent through this. Features use the game's AnalyticsService, which calls it.
class IAnalyticsService {
public:
    virtual ~IAnalyticsService() = default;
    // Never fails: if an event can't be sent, that is logged. With `flush`, the event is delivered at once.
    virtual void SendEvent(std::string eventName, AnalyticsParameters args, bool flush) = 0;
    virtual void AddGlobalProvider(IGlobalAnalyticsParametersProvider& globalProvider) = 0;
    virtual void RemoveGlobalProvider(IGlobalAnalyticsParametersProvider& globalProvider) = 0;
};

class IAnalyticsServiceLoader {
public:
    virtual ~IAnalyticsServiceLoader() = default;
    // Until this has succeeded, events wait.
    virtual engine::Task<> InitAsync() = 0;
};

}  // namespace game
