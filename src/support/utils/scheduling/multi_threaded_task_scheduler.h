#pragma once

#include "support/utils/scheduling/i_task_scheduler.h"

namespace game {
class ISimpleLogger;
}

namespace game::support {

// Every task has its own thread. A repetition is skipped if the action is still running.
class MultiThreadedTaskScheduler final : public ITaskScheduler {
public:
    explicit MultiThreadedTaskScheduler(ISimpleLogger* logger = nullptr);
    ~MultiThreadedTaskScheduler() override;
    MultiThreadedTaskScheduler(const MultiThreadedTaskScheduler&) = delete;

    Handle ScheduleOnInterval(Action action, int64_t firstInMs, int64_t regularInMs) override;
    bool IsDisposed() const override;
    void Dispose() override;

private:
    struct State;
    class PendingTask;

    const std::shared_ptr<State> _state;  // shared with the handles, which may outlive the scheduler
};

class TaskSchedulerFactory final : public ITaskSchedulerFactory {
public:
    explicit TaskSchedulerFactory(ISimpleLogger* logger = nullptr) : _logger(logger) {}
    std::unique_ptr<ITaskScheduler> GetTaskScheduler() override {
        return std::make_unique<MultiThreadedTaskScheduler>(_logger);
    }

private:
    ISimpleLogger* _logger;
};

}  // namespace game::support
