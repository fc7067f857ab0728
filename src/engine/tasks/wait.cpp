/*
 * Suspends coroutines until a frame, a time or a condition, driven by the frame loop. The makers
 * fill in a Wait; await_suspend works out its end and lists a pointer to it in the loop's
 * WaitList. Step or Cancel takes the pointer out before resuming the coroutine, and await_resume
 * then throws or returns the outcome. The list doesn't own the waits, so each must stay in place
 * while listed.
 */
#include "engine/tasks/wait.h"

#include <algorithm>

#include "engine/loop/frame_loop.h"

namespace engine {

Wait NextFrame() { return {}; }

Wait Seconds(float seconds) {
    Wait wait;
    wait._kind = Wait::Kind::Scaled;
    wait._span = seconds;
    return wait;
}

Wait RealSeconds(double seconds) {
    Wait wait;
    wait._kind = Wait::Kind::Real;
    wait._span = seconds;
    return wait;
}

Wait Until(std::function<bool()> condition, float every) {
    Wait wait;
    wait._kind = Wait::Kind::Condition;
    wait._span = every;
    wait._condition = std::move(condition);
    return wait;
}

void Wait::await_suspend(std::coroutine_handle<> coroutine) {
    _coroutine = coroutine;
    FrameLoop& loop = FrameLoop::Current();
    const FrameClock& clock = loop.Clock();
    // In frame 7, NextFrame ends at 0 + 8. A condition counts scaled time, as Seconds does.
    _end = _span + (_kind == Kind::Frame  ? static_cast<double>(clock.Frame + 1)
                    : _kind == Kind::Real ? clock.UnscaledTime
                                          : clock.Time);
    loop.Waits().Add(this);
    if (_token.CanBeCancelled()) {
        _listener = _token.OnCancelled([this] { FrameLoop::Current().Waits().Cancel(this); });
    }
}

bool Wait::await_resume() {
    // The listener points to this wait, so it must not outlive it.
    _token.Remove(_listener);
    if (_failure) std::rethrow_exception(_failure);
    _wasCancelled |= _token.IsCancelled();
    if (_wasCancelled && _throws) throw TaskCancelled();
    return !_wasCancelled;
}

Task<> Wait::AsTask() && {
    // The wait is a parameter because the coroutine frame keeps parameters, while a capture would
    // die with the lambda at the end of this statement.
    return [](Wait wait) -> Task<> { co_await std::move(wait); }(std::move(*this));
}

bool WaitList::IsOver(Wait& wait, const FrameClock& clock) {
    switch (wait._kind) {
        case Wait::Kind::Frame: return clock.Frame >= static_cast<int64_t>(wait._end);
        case Wait::Kind::Scaled: return clock.Time >= wait._end;
        case Wait::Kind::Real: return clock.UnscaledTime >= wait._end;
        case Wait::Kind::Condition:
            if (clock.Time < wait._end) return false;
            // Counts from now, not from the planned end: with a span of 1, a check at 5.3 puts the
            // next at 6.3.
            wait._end = clock.Time + wait._span;
            return wait._condition();
    }
    return true;
}

void WaitList::Step(const FrameClock& clock) {
    // A wait that begins while others go on belongs to a later frame, even one of no length.
    size_t count = _waits.size();
    _isStepping = true;
    for (size_t i = 0; i < count; ++i) {
        Wait* wait = _waits[i];
        // Null marks a wait that was cancelled earlier in this step.
        if (!wait) continue;
        bool isOver = true;
        // A failing condition fails the task that waits for it.
        try {
            isOver = IsOver(*wait, clock);
        } catch (...) {
            wait->_failure = std::current_exception();
        }
        if (!isOver) continue;
        _waits[i] = nullptr;
        wait->_coroutine.resume();
    }
    _isStepping = false;
    std::erase(_waits, nullptr);
}

void WaitList::Cancel(Wait* wait) {
    std::ranges::replace(_waits, wait, nullptr);
    // Erasing during Step would shift the entries under its index, so nulls stay until it ends.
    if (!_isStepping) std::erase(_waits, nullptr);
    wait->_wasCancelled = true;
    wait->_coroutine.resume();
}

void WaitList::CancelAll() {
    // Those who go on may wait again; they are cancelled as well.
    while (!_waits.empty()) {
        Wait* wait = _waits.front();
        // Makes even a wait that would return false throw, so its coroutine doesn't simply carry
        // on.
        wait->_throws = true;
        Cancel(wait);
    }
}

}  // namespace engine
