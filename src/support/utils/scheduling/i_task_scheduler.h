#pragma once

#include <cstdint>
#include <functional>
#include <memory>

#include "engine/container/lifecycle.h"

namespace game::support {

// Runs actions later, on other threads. What an action throws is logged, and it goes on repeating. Disposing a task's
// handle stops the task; dropping the handle doesn't. A scheduler's end waits for the actions that are running, so
// none of them may bring it about.
class ITaskScheduler : public engine::IDisposable {
public:
    using Action = std::function<void()>;
    using Handle = std::shared_ptr<engine::IDisposable>;

    // A period below 1 runs it once.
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
