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
    // No tween: asking and killing are harmless.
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
    // The length it was given is a speed instead: units per second.
    Tween BySpeed() const;
    // Plays so many rounds, each from the start; -1 is without end.
    Tween Repeat(int rounds = -1) const;
    // Plays so many rounds, there and back in turn; -1 is without end.
    Tween BackAndForth(int rounds = -1) const;
    // How fast its time runs. May change at any time; 0 pauses it.
    Tween TimeScale(float scale) const;
    // Leaves the speed of the game's time out of account.
    Tween OnRealTime() const;
    // Ends silently, without any callback, once the owner is destroyed. KillTweensOf finds it.
    Tween BoundTo(const Tracked& owner) const;

    // Callbacks add up. Each may kill or complete the tween and make others.
    Tween OnStart(std::function<void()> callback) const;  // the movement begins, after the delay
    Tween OnStep(std::function<void()> callback) const;
    Tween OnComplete(std::function<void()> callback) const;
    Tween OnKill(std::function<void()> callback) const;  // it is over: killed, or complete

    // Stops where it is, without completion.
    void Kill() const;
    // Plays all that is left at once, with its callbacks. One without end stops at the end of its present round.
    void Complete() const;

    // Neither complete nor killed, nor ended with its owner.
    bool IsActive() const { return _node && !_node->IsOver() && !_node->HasLostOwner(); }
    // Active, and its time runs.
    bool IsPlaying() const { return IsActive() && _node->TimeScale != 0; }
    bool IsComplete() const { return _node && _node->IsComplete(); }

protected:
    TweenNode& Node() const;
    // Of a tween whose length may still change.
    TweenNode& OpenNode() const;

private:
    friend class Sequence;
    TweenNode* _node = nullptr;
};

// Hands a new tween to the frame loop.
Tween StartTween(TweenNode* node);

// Kills every tween that is bound to the owner, parts of sequences included.
void KillTweensOf(const Tracked& owner);

// Moves a value from what the getter gives when the movement begins. Integers are cut, not rounded.
template <std::invocable Get, class Set, class T = std::decay_t<std::invoke_result_t<Get&>>>
Tween Animate(Get get, Set set, std::type_identity_t<T> to, float seconds) {
    auto* node = new ValueTween<T, Get, Set>(std::move(get), std::move(set), std::move(to));
    node->Length = seconds;
    return StartTween(node);
}

// Moves from one value to another and hands each step to the callback.
template <class T, class Set>
requires(!std::invocable<T&>)
Tween Animate(T from, std::type_identity_t<T> to, float seconds, Set set) {
    return Animate([from = std::move(from)] { return from; }, std::move(set), std::move(to), seconds);
}

}  // namespace engine
