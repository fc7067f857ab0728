#include "support/async/execution_queue.h"

#include <algorithm>
#include <deque>

#include "engine/loop/frame_loop.h"
#include "support/async/wait_for_complete.h"

namespace game::support {

using namespace engine;

struct ExecutionQueue::QueueItem final : IQueuedOperation {
    QueueItem(std::shared_ptr<IOperation> work, CancelToken token) : Work(std::move(work)), Token(std::move(token)) {}

    IOperation& Operation() const override { return *Work; }
    Task<> WaitForOperationFinish(CancelToken token) const override {
        return WaitForComplete(Completion.Task(), token);
    }

    const std::shared_ptr<IOperation> Work;
    const CancelToken Token;
    TaskSource<> Completion;
    std::optional<CancelRegistration> WhileWaiting;
};

struct ExecutionQueue::State {
    void CancelWaiting(const QueueItem* item) {
        auto found = std::ranges::find(Queue, item, &std::shared_ptr<QueueItem>::get);
        if (found == Queue.end() || found == Queue.begin()) return;
        std::shared_ptr<QueueItem> cancelled = *found;
        Queue.erase(found);
        cancelled->WhileWaiting.reset();
        cancelled->Completion.TryCancel();
    }

    CancelSource TokenSource;
    std::deque<std::shared_ptr<QueueItem>> Queue;  // the first is running
};

ExecutionQueue::ExecutionQueue() : _state(std::make_shared<State>()) {}

ExecutionQueue::~ExecutionQueue() {
    Guarded("execution queue", [this] { Dispose(); });
}

std::shared_ptr<IQueuedOperation> ExecutionQueue::FindOperation(const std::function<bool(IOperation&)>& fits) const {
    auto found = std::ranges::find_if(_state->Queue, [&](const auto& item) { return fits(item->Operation()); });
    return found == _state->Queue.end() ? nullptr : *found;
}

std::shared_ptr<IQueuedOperation> ExecutionQueue::ExecuteOperation(std::shared_ptr<IOperation> operation,
                                                                   CancelToken token) {
    auto item = std::make_shared<QueueItem>(std::move(operation), token);
    if (_state->TokenSource.IsCancelled()) {
        item->Completion.TryCancel();
        return item;
    }
    item->WhileWaiting.emplace(token, [state = std::weak_ptr(_state), waiting = item.get()] {
        if (std::shared_ptr<State> alive = state.lock()) alive->CancelWaiting(waiting);
    });
    _state->Queue.push_back(item);
    if (_state->Queue.size() == 1) RunAll(_state).Forget();
    return item;
}

Task<> ExecutionQueue::RunAll(std::shared_ptr<State> state) {
    while (!state->Queue.empty()) {
        std::shared_ptr<QueueItem> item = state->Queue.front();
        item->WhileWaiting.reset();
        CancelSource linked{state->TokenSource.Token(), item->Token};
        std::exception_ptr failure;
        try {
            co_await item->Work->Execute(linked.Token());
        } catch (...) {
            failure = std::current_exception();
        }
        if (state->TokenSource.IsCancelled()) co_return;
        failure ? item->Completion.TryFail(failure) : item->Completion.TrySet();
        // The tasks that waited for it have continued inside that call, and may have cancelled the queue.
        if (state->TokenSource.IsCancelled()) co_return;
        state->Queue.pop_front();
    }
}

void ExecutionQueue::Dispose() {
    std::shared_ptr<State> state = _state;
    if (state->TokenSource.IsCancelled()) return;
    state->TokenSource.Cancel();
    for (const std::shared_ptr<QueueItem>& item : std::deque(state->Queue)) {
        item->WhileWaiting.reset();
        item->Completion.TryCancel();
    }
}

}  // namespace game::support
