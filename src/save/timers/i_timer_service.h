#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/records/describe.h"
#include "engine/time/date_time.h"

namespace game {

struct TimerModel {
    std::string TaskId;
    std::string Source;  // who started it
    engine::DateTime StartDateTime;
    engine::DateTime EndDateTime;  // not changed by a boost
    engine::TimeSpan BoostedPeriod;
    engine::TimeSpan TimeLeft;  // as of the last load; nothing counts it down
    RECORD(TimerModel, TaskId, Source, StartDateTime, EndDateTime, BoostedPeriod, TimeLeft)
};

// A timer as its users see it.
class ITimerModel {
public:
    virtual ~ITimerModel() = default;
    virtual const std::string& TaskId() const = 0;
    virtual const std::string& Source() const = 0;
    virtual engine::DateTime StartDateTime() const = 0;
    virtual engine::DateTime EndDateTime() const = 0;
    virtual engine::TimeSpan BoostedPeriod() const = 0;
    virtual engine::TimeSpan TimeLeft() const = 0;
    virtual void SetTimeLeft(engine::TimeSpan timeLeft) = 0;
};

// Named timers that are saved and run on while the game is closed. References hold until a timer is set up or deleted.
class ITimerService {
public:
    virtual ~ITimerService() = default;
    // Replaces a timer of the same id.
    virtual void SetupTimer(std::string taskId, std::string source, engine::TimeSpan delay) = 0;
    // Throws when there is none.
    virtual ITimerModel& GetTimer(std::string_view taskId) = 0;
    virtual void DeleteTimer(std::string taskId) = 0;
    virtual bool HasTimer(std::string_view taskId) const = 0;
    virtual std::vector<const ITimerModel*> GetTimers() const = 0;
    virtual void BoostTimer(std::string_view taskId, engine::TimeSpan boostPeriodToAdd) = 0;
};

}  // namespace game
