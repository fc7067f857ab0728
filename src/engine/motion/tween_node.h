#pragma once

#include <cstdint>
#include <functional>
#include <limits>
#include <memory>
#include <type_traits>
#include <utility>

#include "engine/math/color.h"
#include "engine/math/curve.h"
#include "engine/math/interpolate.h"
#include "engine/memory/blocks.h"
#include "engine/motion/ease.h"
#include "engine/scene/ref.h"

// The implementation behind the handles of tween.h and sequence.h. Game code uses only those.
namespace engine {

struct FrameClock;

class TweenNode : public Pooled {
public:
    using Callback = std::function<void()>;
    static constexpr double kEndless = std::numeric_limits<double>::infinity();

    virtual ~TweenNode() = default;
    TweenNode(const TweenNode&) = delete;
    TweenNode& operator=(const TweenNode&) = delete;

    void Hold() { ++_holders; }
    void Release() {
        if (--_holders == 0) delete this;
    }

    // Settings. Those that affect the length can't change after the start of the movement.
    double Length = 0;  // of one round: seconds, or units per second when BySpeed
    float Delay = 0;
    int Rounds = 1;  // -1 is without end
    float TimeScale = 1;
    engine::Ease Ease = engine::Ease::OutQuad;
    bool TurnsBack = false;
    bool IsBySpeed = false;
    bool IsOnRealTime = false;
    std::unique_ptr<Curve> OwnEase;
    Ref<Tracked> Owner;
    Callback Started, Stepped, Completed, Killed;

    bool IsOver() const { return _state != State::Active; }
    bool HasLostOwner() const { return Owner.WasSet() && !Owner; }
    bool IsComplete() const { return _state == State::Complete || (_isPart && _isAtEnd); }
    // Whether its length can no longer be changed.
    bool IsFixed() const { return _isPart || _hasBegun; }
    bool IsPart() const { return _isPart; }
    // Seconds from the start of the delay to the end of the last round.
    double Total() const { return Rounds < 0 ? kEndless : Delay + Length * Rounds; }

    // Runs one frame of a tween that isn't part of a sequence.
    void Advance(const FrameClock& clock);
    void Kill();
    void Complete();
    // Kills this or its parts if they are bound to the owner.
    virtual void KillOn(const Tracked& owner);
    // Releases everything that it refers to, once it has ended.
    virtual void Forget();

    // For the sequence that it is part of.
    void JoinSequence();
    // Shows its state at a point of its own time. On the way forwards, this also begins and completes it.
    void Seek(double time);
    // Goes back to before its delay, without callbacks.
    void Rewind();
    bool IsAtEnd() const { return _isAtEnd; }
    // Called when the sequence has ended.
    void EndAsPart();

protected:
    TweenNode();
    // Calls OnKill, also for its parts.
    virtual void TellKilled() { Call(Killed); }
    void Call(const Callback& callback);
    float EasedAt(double fraction) const {
        float f = static_cast<float>(fraction);
        return OwnEase ? OwnEase->At(f) : Eased(Ease, f);
    }

    // Called when the movement begins, to read the start value.
    virtual void Capture() {}
    // The length of the way, for tweens with a speed.
    virtual float Distance() const { return 0; }
    // Shows a fraction of a round.
    virtual void Show(int round, double fraction) = 0;
    // Shows the first round's start, without callbacks.
    virtual void ShowStart() = 0;

private:
    enum class State : uint8_t { Active, Complete, Killed };
    void Begin();
    void TakeSpeed();
    void ShowAt(double time);
    void EndWith(State state);
    void EndEarly(State state);

    State _state = State::Active;
    bool _isPart = false;
    bool _hasBegun = false;    // the start value is known
    bool _hasStarted = false;  // in this round of the sequence
    bool _isAtEnd = false;
    uint32_t _holders = 0;
    int _round = 0;
    double _time = 0;
    int64_t _frame;  // the frame in which it was created
};

// Integers are rounded toward zero.
template <class T>
T ValueBetween(const T& from, const T& to, float eased) {
    if (eased == 1) return to;
    if constexpr (std::is_integral_v<T>) {
        return static_cast<T>(static_cast<double>(from) +
                              (static_cast<double>(to) - static_cast<double>(from)) * eased);
    } else {
        return LerpUnclamped(from, to, eased);
    }
}

template <class T>
float DistanceBetween(const T& from, const T& to) {
    if constexpr (std::is_arithmetic_v<T>) {
        return static_cast<float>(from < to ? to - from : from - to);
    } else if constexpr (std::is_same_v<T, Color>) {
        Color d = to - from;
        return std::sqrt(d.R * d.R + d.G * d.G + d.B * d.B + d.A * d.A);
    } else {
        return (to - from).Length();
    }
}

template <class T, class Get, class Set>
class ValueTween final : public TweenNode {
public:
    ValueTween(Get get, Set set, T to) : _get(std::move(get)), _set(std::move(set)), _to(std::move(to)) {}

protected:
    void Capture() override { _from = _get(); }
    float Distance() const override { return DistanceBetween(_from, _to); }
    void Show(int round, double fraction) override {
        _set(ValueBetween(_from, _to, EasedAt(TurnsBack && round % 2 == 1 ? 1 - fraction : fraction)));
    }
    void ShowStart() override { _set(_from); }

private:
    Get _get;
    Set _set;
    T _from{};
    T _to;
};

}  // namespace engine
