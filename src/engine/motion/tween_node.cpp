#include "engine/motion/tween_node.h"

#include <cmath>
#include <exception>
#include <stdexcept>

#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"

namespace engine {
namespace {

// The sum of frame times has small errors, which must not delay the end by a frame.
constexpr double kTolerance = 1e-5;

}  // namespace

TweenNode::TweenNode() : _frame(FrameLoop::Current().Clock().Frame) {}

void TweenNode::Call(const Callback& callback) {
    if (callback) Guarded("tween", callback);
}

void TweenNode::Advance(const FrameClock& clock) {
    // In the frame in which the tween was created, no time has passed for it yet.
    float delta = clock.Frame == _frame ? 0 : IsOnRealTime ? clock.UnscaledDelta : clock.Delta;
    Seek(_time + static_cast<double>(delta) * TimeScale);
    if (_isAtEnd && !IsOver()) EndWith(State::Complete);
}

void TweenNode::Begin() {
    if (!_hasStarted) {
        _hasStarted = true;
        Call(Started);
    }
    if (_hasBegun || IsOver()) return;
    _hasBegun = true;
    Capture();
    TakeSpeed();
}

void TweenNode::TakeSpeed() {
    if (!IsBySpeed) return;
    IsBySpeed = false;
    Length = Length > 0 ? Distance() / Length : 0;
}

void TweenNode::Seek(double time) {
    if (IsOver()) return;
    if (HasLostOwner()) {
        _state = State::Killed;
        return;
    }
    _time = time;
    if (!_hasStarted && time < Delay - kTolerance) return;
    // Something that throws once would throw again in every frame, so the tween ends.
    try {
        Begin();
        if (!IsOver()) ShowAt(time);
    } catch (...) {
        LogException(std::current_exception(), "tween");
        Kill();
    }
}

void TweenNode::ShowAt(double time) {
    bool wasAtEnd = _isAtEnd;
    _isAtEnd = time >= Total() - kTolerance;
    double played = std::max(0.0, time - Delay);
    double fraction = 1;
    if (_isAtEnd) {
        _round = std::max(Rounds, 1) - 1;
    } else if (Length > 0) {
        double round = std::floor(played / Length);
        _round = static_cast<int>(round);
        fraction = played / Length - round;
    } else {
        ++_round;  // with length 0 and no end, there is one round in each frame
    }
    bool completes = _isAtEnd && !wasAtEnd;
    Show(_round, fraction);
    if (!IsOver()) Call(Stepped);
    if (!IsOver() && completes && _isPart) Call(Completed);
}

void TweenNode::Rewind() {
    if (!_hasStarted || IsOver() || HasLostOwner()) return;
    _hasStarted = false;
    _isAtEnd = false;
    _round = 0;
    _time = 0;
    if (_hasBegun) ShowStart();
}

void TweenNode::JoinSequence() {
    if (IsBySpeed) {
        Capture();
        TakeSpeed();
    }
    _isPart = true;
}

void TweenNode::EndWith(State state) {
    _state = state;
    if (state == State::Complete && !_isPart) Call(Completed);
    TellKilled();
}

// The callbacks may use the owner, so they aren't called without it.
void TweenNode::EndEarly(State state) {
    if (IsOver()) return;
    if (HasLostOwner())
        _state = state;
    else
        EndWith(state);
}

void TweenNode::Kill() { EndEarly(State::Killed); }

void TweenNode::Complete() {
    if (IsOver()) return;
    if (_isAtEnd && !_isPart) return;  // its own last step has called this, and will complete it
    if (_isPart) throw std::logic_error("a part of a sequence can't be completed alone: complete the sequence");
    if (Rounds < 0) Rounds = _round + 1;
    Seek(kEndless);
    if (!IsOver()) EndWith(State::Complete);
}

void TweenNode::KillOn(const Tracked& owner) {
    if (Owner == &owner) Kill();
}

void TweenNode::EndAsPart() { EndEarly(_isAtEnd ? State::Complete : State::Killed); }

void TweenNode::Forget() {
    if (!IsOver()) _state = State::Killed;
    Started = Stepped = Completed = Killed = nullptr;
    Owner = nullptr;
}

}  // namespace engine
