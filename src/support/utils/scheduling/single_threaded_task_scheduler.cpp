/*
 * Runs scheduled actions one after another on a single thread that the scheduler owns. Callers
 * append tasks under the lock and only the loop thread removes them, so an index held by the loop
 * stays valid between two lockings. Each pass takes one time stamp, offers it to the tasks in turn
 * and erases those that have ended. Disposal just sets a flag that is checked before a pass, so a
 * pass in progress still finishes.
 */
#include "support/utils/scheduling/single_threaded_task_scheduler.h"

#include "support/common/subscription.h"
#include "support/utils/scheduling/scheduling.h"

namespace game::support {

using namespace scheduling;

// Other threads may only dispose the task.
class SingleThreadedTaskScheduler::SingleThreadedTask final : public Subscription {
public:
    SingleThreadedTask(Action action, Clock::time_point first, Clock::duration period)
        : _action(std::move(action)), _nextTimeToPerform(first), _period(period) {}

    // False when the task has ended and released its action.
    bool Do(Clock::time_point tick, ISimpleLogger* logger) {
        if (!Canceled() && tick >= _nextTimeToPerform) {
            // Counts from this pass and not from the planned time, so missed repetitions aren't
            // made up: a task due at 100 with period 20 that is reached at 150 is next due at 170.
            _nextTimeToPerform = tick + _period;
            // A period of zero means a single run; the task is then removed in this same pass.
            if (_period == Clock::duration::zero()) Dispose();
            try {
                _action();
            } catch (...) {
                if (logger) logger->Error(std::current_exception());
            }
        }
        if (!Canceled()) return true;
        // A handle may keep the task alive for long, so what the action captured is released here.
        _action = nullptr;
        return false;
    }

private:
    Action _action;
    Clock::time_point _nextTimeToPerform;
    const Clock::duration _period;
};

// The thread starts at once and uses the other members, so _thread must stay the last one
// declared.
SingleThreadedTaskScheduler::SingleThreadedTaskScheduler(ISimpleLogger* logger)
    : _logger(logger), _thread([this] { ThreadLoop(); }) {}

SingleThreadedTaskScheduler::~SingleThreadedTaskScheduler() {
    Dispose();
    // Waits for the current pass, so an action must not destroy its own scheduler.
    _thread.join();
}

ITaskScheduler::Handle SingleThreadedTaskScheduler::ScheduleOnInterval(Action action, int64_t firstInMs,
                                                                       int64_t regularInMs) {
    if (_isDisposed) {
        if (_logger) _logger->Error("Schedule on disposed scheduler");
        return nullptr;
    }
    LogScheduling(_logger, action, firstInMs, regularInMs);
    auto task =
        std::make_shared<SingleThreadedTask>(std::move(action), Clock::now() + Delay(firstInMs), Delay(regularInMs));
    std::lock_guard lock(_tasksLock);
    return _tasks.emplace_back(task);
}

// Returns a shared pointer, so the task survives if its action schedules another and the vector
// reallocates. Null ends the pass.
auto SingleThreadedTaskScheduler::TaskAt(size_t index) -> std::shared_ptr<SingleThreadedTask> {
    std::lock_guard lock(_tasksLock);
    return index < _tasks.size() ? _tasks[index] : nullptr;
}

void SingleThreadedTaskScheduler::ThreadLoop() {
    while (!_isDisposed) {
        Clock::time_point tick = Clock::now();
        // By index and without the lock, since an action may schedule another.
        for (size_t index = 0; std::shared_ptr<SingleThreadedTask> task = TaskAt(index);) {
            if (task->Do(tick, _logger)) {
                ++index;
            } else {
                std::lock_guard lock(_tasksLock);
                _tasks.erase(_tasks.begin() + index);
            }
        }
        // Measured from the start of the pass: after 2 ms of work it sleeps for 3, after more than
        // 5 not at all.
        std::this_thread::sleep_until(tick + Delay(5));
    }
}

}  // namespace game::support
