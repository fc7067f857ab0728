#pragma once

#include <cstdint>
#include <functional>
#include <memory>

#include "engine/container/lifecycle.h"

namespace game::support {

// Runs actions later, on other threads. If an action throws, that is logged, and a repeated action continues. Disposing
// a task's handle stops the task; destroying the handle doesn't. The destructor waits for running actions, so no action
// may destroy the scheduler.
class ITaskScheduler : public engine::IDisposable {
public:
    using Action = std::function<void()>;
    using Handle = std::shared_ptr<engine::IDisposable>;

    // With a period below 1, the action runs only once.
    virtual Handle ScheduleOnInterval(Action action, int64_t firstInMs, int64_t regularInMs) = 0;
    Handle Schedule(Action action, int64_t firstInMs) { return ScheduleOnInterval(std::move(action), firstInMs, -1); }
    Handle ScheduleOnceOnNow(Action action) { return ScheduleOnInterval(std::move(action), 0, 0); }
    virtual bool IsDisposed() const = 0;
};

class ITaskSchedulerFactory {
public:
    virtual ~ITaskSchedulerFactory() = default;
    virtual std::unique_ptr<ITaskScheduler> GetTaskScheduler() = 0;
};

}  // namespace game::support
