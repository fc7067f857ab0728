#pragma once

#include <span>
#include <string>
#include <string_view>

#include "engine/records/describe.h"
#include "engine/time/date_time.h"

namespace game {

struct TimerModel {
    std::string TaskId;
    std::string Source;  // who started it
    engine::DateTime StartDateTime;
    engine::DateTime EndDateTime;  // a boost doesn't move it
    engine::TimeSpan BoostedPeriod;
    engine::TimeSpan TimeLeft;  // as of the last load; nothing counts it down
    RECORD(TimerModel, TaskId, Source, StartDateTime, EndDateTime, BoostedPeriod, TimeLeft)
};

// Named timers on the world's clock that outlive the run. References hold until a timer is set up or deleted.
class ITimerService {
public:
    virtual ~ITimerService() = default;
    // Replaces a timer of the same id.
    virtual void SetupTimer(std::string taskId, std::string source, engine::TimeSpan delay) = 0;
    // Throws when there is none.
    virtual TimerModel& GetTimer(std::string_view taskId) = 0;
    virtual void DeleteTimer(std::string taskId) = 0;
    virtual bool HasTimer(std::string_view taskId) const = 0;
    virtual std::span<const TimerModel> GetTimers() const = 0;
    virtual void BoostTimer(std::string_view taskId, engine::TimeSpan boostPeriodToAdd) = 0;
};

}  // namespace game
