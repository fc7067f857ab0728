/*
 * Runs each scheduled action on a detached thread of its own. The scheduler, its tasks and their
 * threads share one State, and disposal and the end of a task are announced through its mutex and
 * condition variable. Threads sleep on that variable between runs, so disposal wakes them early.
 * The destructor disposes the scheduler and then waits until the count of live tasks is 0.
 */
#include "support/utils/scheduling/multi_threaded_task_scheduler.h"

#include <condition_variable>
#include <mutex>
#include <thread>

#include "engine/log/log.h"
#include "support/utils/scheduling/scheduling.h"

namespace game::support {

using namespace scheduling;

struct MultiThreadedTaskScheduler::State {
    // Wakes all waiters, because sleeping tasks and the destructor share one condition variable
    // and a single wake-up could reach the wrong one.
    template <class Change>
    void Announce(Change change) {
        std::lock_guard lock(Mutex);
        change();
        Changed.notify_all();
    }

    ISimpleLogger* Logger = nullptr;
    std::mutex Mutex;
    std::condition_variable Changed;
    bool IsDisposed = false;
    int LiveTasks = 0;
};

class MultiThreadedTaskScheduler::PendingTask final : public engine::IDisposable {
public:
    explicit PendingTask(std::shared_ptr<State> state) : _state(std::move(state)) {}

    // Doesn't wait for a run in progress; it only prevents the next one.
    void Dispose() override {
        _state->Announce([this] { _isDisposed = true; });
    }

    void Run(Action action, Clock::time_point next, Clock::duration period) {
        while (SleepUntil(next)) {
            ProcessCallback(action);
            // Leaving here for a single run also keeps the division below from dividing by zero.
            if (period == Clock::duration::zero()) break;
            // Skips the times missed during a slow run but keeps the original rhythm. With next at
            // 1000 ms, a period of 100 and the clock at 1250, 250 / 100 + 1 is 3, so next becomes
            // 1300.
            next += period * ((Clock::now() - next) / period + 1);
        }
        // Everything that the action holds must be released before the scheduler's destructor continues.
        action = nullptr;
        _state->Announce([this] { --_state->LiveTasks; });
    }

private:
    // False when the task or its scheduler is disposed before that time.
    bool SleepUntil(Clock::time_point time) {
        std::unique_lock lock(_state->Mutex);
        // The flags are tested even if the time has already passed, so a disposed task doesn't run
        // once more.
        return !_state->Changed.wait_until(lock, time, [this] { return _isDisposed || _state->IsDisposed; });
    }

    void ProcessCallback(const Action& action) const {
        // An exception that left the thread's function would end the whole program.
        try {
            action();
        } catch (...) {
            if (!_state->Logger) return;
            _state->Logger->Error(engine::Format("Task {0} executing error: {1}", LabelOf(action),
                                                 engine::DescribeException(std::current_exception())));
        }
    }

    // Shared, so a handle disposed after the scheduler is gone still finds the mutex.
    const std::shared_ptr<State> _state;
    bool _isDisposed = false;
};

MultiThreadedTaskScheduler::MultiThreadedTaskScheduler(ISimpleLogger* logger) : _state(std::make_shared<State>()) {
    _state->Logger = logger;
}

MultiThreadedTaskScheduler::~MultiThreadedTaskScheduler() {
    Dispose();
    std::unique_lock lock(_state->Mutex);
    _state->Changed.wait(lock, [this] { return _state->LiveTasks == 0; });
}

ITaskScheduler::Handle MultiThreadedTaskScheduler::ScheduleOnInterval(Action action, int64_t firstInMs,
                                                                      int64_t regularInMs) {
    LogScheduling(_state->Logger, action, firstInMs, regularInMs);
    auto task = std::make_shared<PendingTask>(_state);
    // Held until the count is raised: even a task due at once needs this mutex before it can run
    // or lower LiveTasks. If the thread can't be started, the exception leaves the count as it
    // was.
    std::lock_guard lock(_state->Mutex);
    std::thread(&PendingTask::Run, task, std::move(action), Clock::now() + Delay(firstInMs), Delay(regularInMs))
        .detach();
    ++_state->LiveTasks;
    return task;
}

bool MultiThreadedTaskScheduler::IsDisposed() const {
    std::lock_guard lock(_state->Mutex);
    return _state->IsDisposed;
}

void MultiThreadedTaskScheduler::Dispose() {
    _state->Announce([this] { _state->IsDisposed = true; });
}

}  // namespace game::support
