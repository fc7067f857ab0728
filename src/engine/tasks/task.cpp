#include "engine/tasks/task.h"

#include <array>
#include <new>
#include <vector>

#include "engine/log/log.h"

namespace engine {
namespace detail {
namespace {

// Coroutine frames come and go every frame; they are kept by size and used again.
constexpr size_t kStep = 64;
constexpr size_t kLargest = 2048;

struct FramePool {
    std::array<std::vector<void*>, kLargest / kStep + 1> Free;
    ~FramePool() {
        for (auto& frames : Free) {
            for (void* frame : frames) ::operator delete(frame);
        }
        IsGone = true;
    }
    static inline thread_local bool IsGone = false;
};

std::vector<void*>* PoolFor(size_t size) {
    thread_local FramePool pool;
    return size > kLargest || FramePool::IsGone ? nullptr : &pool.Free[(size + kStep - 1) / kStep];
}

bool IsCancellation(const std::exception_ptr& failure) {
    return failure && *failure.__cxa_exception_type() == typeid(TaskCancelled);
}

}  // namespace

void* TakeFrame(size_t size) {
    std::vector<void*>* pool = PoolFor(size);
    if (!pool) return ::operator new(size);
    if (pool->empty()) return ::operator new((size + kStep - 1) / kStep * kStep);
    void* frame = pool->back();
    pool->pop_back();
    return frame;
}

void ReturnFrame(void* frame, size_t size) {
    if (std::vector<void*>* pool = PoolFor(size)) {
        pool->push_back(frame);
    } else {
        ::operator delete(frame);
    }
}

void TaskState::Finish(TaskStatus status) {
    Status = IsCancellation(Failure) ? TaskStatus::Cancelled : status;
    Waiter* waiter = std::exchange(_first, nullptr);
    _last = nullptr;
    while (waiter) {
        // The waiter's memory is gone once its coroutine goes on.
        Waiter* next = waiter->Next;
        waiter->Coroutine.resume();
        waiter = next;
    }
}

void TaskState::Fail(std::exception_ptr failure) {
    Failure = std::move(failure);
    Finish(TaskStatus::Failed);
}

void TaskState::End() {
    if (Status == TaskStatus::Failed && !_isObserved) LogException(Failure);
    Destroy();
}

}  // namespace detail

Task<> DoneTask() {
    static const Task<> done = [] {
        TaskSource<> source;
        source.TrySet();
        return source.Task();
    }();
    return done;
}

}  // namespace engine
