#pragma once

#include <atomic>
#include <mutex>
#include <thread>
#include <vector>

#include "support/utils/scheduling/i_task_scheduler.h"

namespace game {
class ISimpleLogger;
}

namespace game::support {

// One thread checks all tasks every 5 ms, and runs those that are due in the order in which they were added.
class SingleThreadedTaskScheduler final : public ITaskScheduler {
public:
    explicit SingleThreadedTaskScheduler(ISimpleLogger* logger = nullptr);
    ~SingleThreadedTaskScheduler() override;

    // Null after Dispose.
    Handle ScheduleOnInterval(Action action, int64_t firstInMs, int64_t regularInMs) override;
    bool IsDisposed() const override { return _isDisposed; }
    void Dispose() override { _isDisposed = true; }

private:
    class SingleThreadedTask;

    void ThreadLoop();
    std::shared_ptr<SingleThreadedTask> TaskAt(size_t index);

    ISimpleLogger* const _logger;
    std::atomic<bool> _isDisposed = false;
    std::mutex _tasksLock;
    std::vector<std::shared_ptr<SingleThreadedTask>> _tasks;
    std::thread _thread;
};

}  // namespace game::support
