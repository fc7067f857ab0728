#pragma once

#include <coroutine>
#include <cstdint>
#include <exception>
#include <optional>
#include <type_traits>
#include <utility>

#include "engine/memory/blocks.h"

namespace engine {

// Thrown in tasks that await a cancelled task or wait. It isn't logged.
class TaskCancelled : public std::exception {
public:
    const char* what() const noexcept override { return "the task was cancelled"; }
};

enum class TaskStatus : uint8_t { Pending, Done, Failed, Cancelled };

namespace detail {

// A coroutine that waits for a task. Stored in that coroutine's frame.
struct Waiter {
    std::coroutine_handle<> Coroutine;
    Waiter* Next = nullptr;
};

class TaskState {
public:
    TaskStatus Status = TaskStatus::Pending;
    std::exception_ptr Failure;

    void Hold() { ++_holders; }
    void Release() {
        if (--_holders == 0) End();
    }
    bool IsShared() const { return _holders > 1; }
    void AddWaiter(Waiter* waiter) {
        _isObserved = true;
        (_last ? _last->Next : _first) = waiter;
        _last = waiter;
    }
    void MarkObserved() { _isObserved = true; }
    // Ends the task and continues the waiting coroutines, in the order in which they began to wait.
    void Finish(TaskStatus status);
    void Fail(std::exception_ptr failure);
    void ThrowIfFailed() {
        _isObserved = true;
        if (Failure) std::rethrow_exception(Failure);
    }

protected:
    virtual ~TaskState() = default;
    virtual void Destroy() { delete this; }

private:
    void End();
    uint32_t _holders = 0;
    bool _isObserved = false;
    Waiter* _first = nullptr;
    Waiter* _last = nullptr;
};

template <class T>
struct ValueState : TaskState {
    std::optional<T> Value;
};
template <>
struct ValueState<void> : TaskState {};

template <class T>
class TaskPromise;

}  // namespace detail

// Work that may take more than one frame. It starts inside the call that makes it and runs there to its first real
// wait; awaiting a finished task goes straight on. So a task that never waits has had its whole effect when the call
// returns.
//
//     Task<int> Count() { co_await Seconds(1); co_return 3; }
//     int three = co_await Count();
//     Count().Forget();   // goes on without us; a failure is logged
template <class T = void>
class [[nodiscard]] Task {
    using State = detail::ValueState<T>;

public:
    using promise_type = detail::TaskPromise<T>;
    using ValueType = T;

    Task(const Task& other) : _state(other._state) { _state->Hold(); }
    Task(Task&& other) noexcept : _state(std::exchange(other._state, nullptr)) {}
    ~Task() {
        if (_state) _state->Release();
    }
    Task& operator=(Task other) noexcept {
        std::swap(_state, other._state);
        return *this;
    }

    TaskStatus Status() const { return _state->Status; }
    bool IsFinished() const { return _state->Status != TaskStatus::Pending; }
    const std::exception_ptr& Failure() const {
        _state->MarkObserved();
        return _state->Failure;
    }
    // The value of a finished task. Throws the exception of a failed one.
    std::add_lvalue_reference_t<const T> Result() const
    requires(!std::is_void_v<T>)
    {
        _state->ThrowIfFailed();
        return *_state->Value;
    }

    // Lets the task continue without anyone awaiting it.
    void Forget() const {}

    struct Awaiter {
        Task Awaited;
        detail::Waiter Waiting;
        bool await_ready() const noexcept { return Awaited.IsFinished(); }
        void await_suspend(std::coroutine_handle<> coroutine) {
            Waiting.Coroutine = coroutine;
            Awaited._state->AddWaiter(&Waiting);
        }
        T await_resume() {
            Awaited._state->ThrowIfFailed();
            if constexpr (!std::is_void_v<T>) {
                if constexpr (std::is_copy_constructible_v<T>) {
                    if (Awaited._state->IsShared()) return *Awaited._state->Value;
                }
                return std::move(*Awaited._state->Value);
            }
        }
    };
    Awaiter operator co_await() const& { return {*this, {}}; }
    Awaiter operator co_await() && { return {std::move(*this), {}}; }

private:
    template <class>
    friend class detail::TaskPromise;
    template <class>
    friend class TaskSource;
    explicit Task(State* state) : _state(state) { _state->Hold(); }
    State* _state;
};

// Controls the end of a task. Copies refer to the same task. When the last copy is destroyed without a result, the task
// is cancelled.
template <class T = void>
class TaskSource {
    struct State : detail::ValueState<T> {
        uint32_t Sources = 0;
    };

public:
    TaskSource() : _state(new State) { Hold(); }
    TaskSource(const TaskSource& other) : _state(other._state) { Hold(); }
    TaskSource(TaskSource&& other) noexcept : _state(std::exchange(other._state, nullptr)) {}
    ~TaskSource() {
        if (!_state) return;
        if (--_state->Sources == 0) TryCancel();
        _state->Release();
    }
    TaskSource& operator=(TaskSource other) noexcept {
        std::swap(_state, other._state);
        return *this;
    }

    engine::Task<T> Task() const { return engine::Task<T>(_state); }
    bool IsFinished() const { return _state->Status != TaskStatus::Pending; }

    // These end the task. They return false when it had ended before.
    template <class... Args>
    bool TrySet(Args&&... args) const {
        if (IsFinished()) return false;
        if constexpr (!std::is_void_v<T>) _state->Value.emplace(std::forward<Args>(args)...);
        EndWith([this] { _state->Finish(TaskStatus::Done); });
        return true;
    }
    bool TryFail(std::exception_ptr failure) const {
        if (IsFinished()) return false;
        EndWith([&] { _state->Fail(std::move(failure)); });
        return true;
    }
    bool TryCancel() const { return TryFail(std::make_exception_ptr(TaskCancelled())); }

private:
    void Hold() {
        ++_state->Sources;
        _state->Hold();
    }
    // A waiting coroutine that continues may destroy this source.
    template <class End>
    void EndWith(End end) const {
        State* state = _state;
        state->Hold();
        end();
        state->Release();
    }
    State* _state;
};

// A task that is done from the start.
Task<> DoneTask();
template <class T>
Task<std::decay_t<T>> DoneTask(T&& value) {
    TaskSource<std::decay_t<T>> source;
    source.TrySet(std::forward<T>(value));
    return source.Task();
}

namespace detail {

template <class T>
class PromiseBase : public ValueState<T> {
public:
    std::suspend_never initial_suspend() noexcept { return {}; }
    auto final_suspend() noexcept {
        struct End {
            bool await_ready() noexcept { return false; }
            void await_suspend(std::coroutine_handle<TaskPromise<T>> coroutine) noexcept {
                TaskPromise<T>& promise = coroutine.promise();
                promise.Finish(promise.Failure ? TaskStatus::Failed : TaskStatus::Done);
                promise.Release();
            }
            void await_resume() noexcept {}
        };
        return End{};
    }
    void unhandled_exception() { this->Failure = std::current_exception(); }

    static void* operator new(size_t size) { return TakeBlock(size); }
    static void operator delete(void* frame, size_t size) { ReturnBlock(frame, size); }
};

template <class T>
class TaskPromise final : public PromiseBase<T> {
public:
    // The running coroutine holds its own state.
    Task<T> get_return_object() {
        this->Hold();
        return Task<T>(this);
    }
    template <class Given>
    void return_value(Given&& value) {
        this->Value.emplace(std::forward<Given>(value));
    }

private:
    void Destroy() override { std::coroutine_handle<TaskPromise>::from_promise(*this).destroy(); }
};

template <>
class TaskPromise<void> final : public PromiseBase<void> {
public:
    Task<void> get_return_object() {
        this->Hold();
        return Task<void>(this);
    }
    void return_void() {}

private:
    void Destroy() override { std::coroutine_handle<TaskPromise>::from_promise(*this).destroy(); }
};

}  // namespace detail
}  // namespace engine
