/*
 * Implements the handles through which tweens are set up and ended. StartTween gives a node to the
 * list of the frame loop, and the settings write to that node and return another handle, so that
 * calls can be chained. Settings that decide on the length go through OpenNode, which throws once
 * the tween moves or has joined a sequence. The others need only a node.
 */
#include "engine/motion/tween.h"

#include <stdexcept>

#include "engine/loop/frame_loop.h"
#include "engine/motion/tween_list.h"

namespace engine {
namespace {

void AddTo(TweenNode::Callback& callbacks, TweenNode::Callback callback) {
    if (!callbacks) {
        callbacks = std::move(callback);
        return;
    }
    // Wraps the callbacks so far together with the new one, so they run in the order in which they
    // were added.
    callbacks = [first = std::move(callbacks), second = std::move(callback)] {
        Guarded("tween", first);
        second();
    };
}

}  // namespace

Tween StartTween(TweenNode* node) {
    // The handle holds the node before the list gets it.
    Tween tween(node);
    FrameLoop::Current().Tweens().Add(*node);
    return tween;
}

void KillTweensOf(const Tracked& owner) { FrameLoop::Current().Tweens().KillOn(owner); }

TweenNode& Tween::Node() const {
    if (!_node) throw std::logic_error("there is no tween behind this handle");
    return *_node;
}

TweenNode& Tween::OpenNode() const {
    if (Node().IsFixed())
        throw std::logic_error("the tween moves already or is part of a sequence: its length is fixed");
    return *_node;
}

Tween Tween::Ease(engine::Ease ease) const {
    Node().Ease = ease;
    // Drops a curve set earlier, so that the named ease applies.
    _node->OwnEase = nullptr;
    return *this;
}
Tween Tween::Ease(const Curve& curve) const {
    Node().OwnEase = std::make_unique<Curve>(curve);
    return *this;
}
Tween Tween::Delay(float seconds) const {
    OpenNode().Delay = seconds;
    return *this;
}
Tween Tween::BySpeed() const {
    OpenNode().IsBySpeed = true;
    return *this;
}
Tween Tween::Repeat(int rounds) const {
    // Zero rounds count as one. A negative number means no end, and such a tween can't join a
    // sequence.
    OpenNode().Rounds = rounds == 0 ? 1 : rounds;
    _node->TurnsBack = false;
    return *this;
}
Tween Tween::BackAndForth(int rounds) const {
    Repeat(rounds);
    // Must follow Repeat, which clears it.
    _node->TurnsBack = true;
    return *this;
}
Tween Tween::TimeScale(float scale) const {
    Node().TimeScale = scale;
    return *this;
}
Tween Tween::OnRealTime() const {
    Node().IsOnRealTime = true;
    return *this;
}
Tween Tween::BoundTo(const Tracked& owner) const {
    // A reference to a destroyed object would look as if none had ever been set, and the tween would run on.
    Tracked goneAtOnce;
    // goneAtOnce is destroyed on return, which leaves the owner set but lost, so the tween counts
    // as inactive.
    Node().Owner = owner.IsAlive() ? const_cast<Tracked*>(&owner) : &goneAtOnce;
    return *this;
}

Tween Tween::OnStart(std::function<void()> callback) const {
    AddTo(Node().Started, std::move(callback));
    return *this;
}
Tween Tween::OnStep(std::function<void()> callback) const {
    AddTo(Node().Stepped, std::move(callback));
    return *this;
}
Tween Tween::OnComplete(std::function<void()> callback) const {
    AddTo(Node().Completed, std::move(callback));
    return *this;
}
Tween Tween::OnKill(std::function<void()> callback) const {
    AddTo(Node().Killed, std::move(callback));
    return *this;
}

void Tween::Kill() const {
    // The copy holds the node during the call, since a callback may destroy this very handle.
    // Complete does the same.
    if (_node) Tween(*this)._node->Kill();
}
void Tween::Complete() const {
    if (_node) Tween(*this)._node->Complete();
}

}  // namespace engine
