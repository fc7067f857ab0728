#pragma once

#include <functional>
#include <memory>

#include "engine/container/lifecycle.h"
#include "engine/tasks/cancel.h"
#include "engine/tasks/task.h"

namespace game::support {

class IOperation {
public:
    virtual ~IOperation() = default;
    virtual engine::Task<> Execute(engine::CancelToken token) = 0;
};

class IQueuedOperation {
public:
    virtual ~IQueuedOperation() = default;
    virtual IOperation& Operation() const = 0;
    // Ends like the operation. If this token is cancelled first, the wait is cancelled, but the operation continues.
    virtual engine::Task<> WaitForOperationFinish(engine::CancelToken token) const = 0;
};

class IExecutionQueue : public engine::IDisposable {
public:
    // The first operation that fits, maybe the running one. Null when there is none.
    virtual std::shared_ptr<IQueuedOperation> FindOperation(const std::function<bool(IOperation&)>& fits) const = 0;
    // Cancelling the token removes a waiting operation, and asks a running one to stop.
    virtual std::shared_ptr<IQueuedOperation> ExecuteOperation(std::shared_ptr<IOperation> operation,
                                                               engine::CancelToken token) = 0;
};

// Runs operations one after another. Dispose and the destructor cancel them all, and those that are added later.
class ExecutionQueue final : public IExecutionQueue {
public:
    ExecutionQueue();
    ~ExecutionQueue() override;
    ExecutionQueue(const ExecutionQueue&) = delete;

    std::shared_ptr<IQueuedOperation> FindOperation(const std::function<bool(IOperation&)>& fits) const override;
    std::shared_ptr<IQueuedOperation> ExecuteOperation(std::shared_ptr<IOperation> operation,
                                                       engine::CancelToken token) override;
    void Dispose() override;

private:
    struct QueueItem;
    struct State;

    static engine::Task<> RunAll(std::shared_ptr<State> state);

    const std::shared_ptr<State> _state;  // shared with the running operation's wait
};

}  // namespace game::support
