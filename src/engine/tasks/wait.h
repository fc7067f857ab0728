#pragma once

#include <coroutine>
#include <functional>
#include <vector>

#include "engine/loop/clock.h"
#include "engine/tasks/cancel.h"
#include "engine/tasks/task.h"

namespace engine {

class WaitList;

// A wait on the frame loop, for co_await. It costs no allocation but for a condition that captures much.
//
//     co_await NextFrame();
//     co_await Seconds(0.3f);
//     bool passed = co_await Seconds(5).ReturnEarlyOn(token);
class [[nodiscard]] Wait {
public:
    // Throws TaskCancelled into the waiting task when the token is cancelled.
    Wait ThrowOn(CancelToken token) && {
        _token = std::move(token);
        _throws = true;
        return std::move(*this);
    }
    // Ends the wait when the token is cancelled; co_await then answers false.
    Wait ReturnEarlyOn(CancelToken token) && {
        _token = std::move(token);
        return std::move(*this);
    }

    bool await_ready() const { return _token.IsCancelled() || (_kind == Kind::Condition && _condition()); }
    void await_suspend(std::coroutine_handle<> coroutine);
    // True unless the wait was cancelled.
    bool await_resume();

    // The same wait as a task, to be kept or passed on.
    Task<> AsTask() &&;

private:
    friend class WaitList;
    friend Wait NextFrame();
    friend Wait Seconds(float);
    friend Wait RealSeconds(double);
    friend Wait Until(std::function<bool()>, float);
    enum class Kind : uint8_t { Frame, Scaled, Real, Condition };

    Kind _kind = Kind::Frame;
    bool _throws = false;
    bool _wasCancelled = false;
    std::exception_ptr _failure;  // the exception of the condition
    double _span = 0;
    double _end = 0;
    std::function<bool()> _condition;
    std::coroutine_handle<> _coroutine;
    CancelToken _token;
    ListenerId _listener = 0;
};

// Continues in the next frame, never in the one in which the wait began.
Wait NextFrame();
// Seconds of scaled frame time.
Wait Seconds(float seconds);
// Seconds of real time.
Wait RealSeconds(double seconds);
// Checks the condition at once, then in each frame, or each time so many scaled seconds have passed.
Wait Until(std::function<bool()> condition, float every = 0);

// The waits of a loop. They end in the order in which they began.
class WaitList {
public:
    void Step(const FrameClock& clock);
    void CancelAll();
    size_t Size() const { return _waits.size(); }

private:
    friend class Wait;
    void Add(Wait* wait) { _waits.push_back(wait); }
    void Cancel(Wait* wait);
    static bool IsOver(Wait& wait, const FrameClock& clock);

    std::vector<Wait*> _waits;
    bool _isStepping = false;
};

}  // namespace engine
