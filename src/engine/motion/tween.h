#pragma once

#include <concepts>
#include <functional>
#include <type_traits>
#include <utility>

#include "engine/motion/ease.h"
#include "engine/motion/tween_node.h"
#include "engine/scene/ref.h"

namespace engine {

// A movement over time, run by the frame loop in the animation phase. It never steps or calls back inside the call that
// makes it, even with length 0. Copies are handles to the same tween; a handle may outlive it.
//
//     Animate([this] { return _fill; }, [this](float fill) { Show(fill); }, 1.0f,
//     0.3f).BoundTo(*this).Ease(Ease::OutBack); Animate(oldAmount, newAmount, 0.5f, [this](int amount) { Show(amount);
//     }).BoundTo(*this);
//
// Without an ease it is Ease::OutQuad. What decides on its length is set before it moves or joins a sequence.
class Tween {
public:
    // A handle without a tween. All its functions are harmless.
    Tween() = default;
    explicit Tween(TweenNode* node) : _node(node) {
        if (_node) _node->Hold();
    }
    Tween(const Tween& other) : Tween(other._node) {}
    Tween(Tween&& other) noexcept : _node(std::exchange(other._node, nullptr)) {}
    ~Tween() {
        if (_node) _node->Release();
    }
    Tween& operator=(Tween other) noexcept {
        std::swap(_node, other._node);
        return *this;
    }
    bool operator==(const Tween& other) const = default;

    Tween Ease(engine::Ease ease) const;
    Tween Ease(const Curve& curve) const;
    // Seconds before it begins.
    Tween Delay(float seconds) const;
    // Makes its length a speed instead, in units per second.
    Tween BySpeed() const;
    // Plays this many rounds, each from the start. -1 for no end.
    Tween Repeat(int rounds = -1) const;
    // Plays this many rounds, alternately forwards and backwards. -1 for no end.
    Tween BackAndForth(int rounds = -1) const;
    // The speed of its time. May change at any time; 0 pauses it.
    Tween TimeScale(float scale) const;
    // Ignores the speed of the game's time.
    Tween OnRealTime() const;
    // Ends the tween without callbacks when the owner is destroyed. KillTweensOf finds it.
    Tween BoundTo(const Tracked& owner) const;

    // Several callbacks of each kind may be added. They may kill or complete the tween and create others.
    Tween OnStart(std::function<void()> callback) const;  // the movement begins, after the delay
    Tween OnStep(std::function<void()> callback) const;
    Tween OnComplete(std::function<void()> callback) const;
    Tween OnKill(std::function<void()> callback) const;  // it has ended: killed, or complete

    // Ends the tween where it is, without completing it.
    void Kill() const;
    // Plays everything that is left at once, with its callbacks. A tween without an end stops at the end of its present
    // round.
    void Complete() const;

    // Whether it is neither complete nor killed, and its owner exists.
    bool IsActive() const { return _node && !_node->IsOver() && !_node->HasLostOwner(); }
    // Whether it is active and not paused.
    bool IsPlaying() const { return IsActive() && _node->TimeScale != 0; }
    bool IsComplete() const { return _node && _node->IsComplete(); }

protected:
    TweenNode& Node() const;
    // The node of a tween whose length may still be changed. Throws for any other.
    TweenNode& OpenNode() const;

private:
    friend class Sequence;
    TweenNode* _node = nullptr;
};

// Passes a new tween to the frame loop.
Tween StartTween(TweenNode* node);

// Kills every tween that is bound to the owner, parts of sequences included.
void KillTweensOf(const Tracked& owner);

// Animates a value from the result of the getter when the movement begins. Integers are rounded toward zero.
template <std::invocable Get, class Set, class T = std::decay_t<std::invoke_result_t<Get&>>>
Tween Animate(Get get, Set set, std::type_identity_t<T> to, float seconds) {
    auto* node = new ValueTween<T, Get, Set>(std::move(get), std::move(set), std::move(to));
    node->Length = seconds;
    return StartTween(node);
}

// Animates from one value to another, and passes each step to the callback.
template <class T, class Set>
requires(!std::invocable<T&>)
Tween Animate(T from, std::type_identity_t<T> to, float seconds, Set set) {
    return Animate([from = std::move(from)] { return from; }, std::move(set), std::move(to), seconds);
}

}  // namespace engine
