#include "ui/windows/animated_window_base.h"

#include "engine/animation/animator.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::AnimatedWindowBase)

namespace game {

void AnimatedWindowBase::Close() {
    if (IsClosing) return;
    IsClosing = true;
    try {
        OnBeforeClose();
        BeforeClose(*this);
        Animator().SetTrigger("Close");
    } catch (...) {
        IsClosing = false;
        throw;
    }
    _closeTween.Kill();
    _closeTween = engine::After(_closeDelay, [this] { FinishClose(); }).BoundTo(*this);
}

void AnimatedWindowBase::FinishClose() {
    try {
        OnWindowClose();
        HandleClose();
    } catch (...) {
        IsClosing = false;
        // In the last pose of its closing animation, the window would be invisible and take every tap.
        if (IsAlive() && Owner().IsActive()) Animator().Rebind();
        throw;
    }
    IsClosing = false;
}

void AnimatedWindowBase::CancelClose() {
    IsClosing = false;
    _closeTween.Kill();
}

engine::Animator& AnimatedWindowBase::Animator() const {
    if (auto* animator = _animator ? _animator.Get() : Owner().Get<engine::Animator>()) return *animator;
    throw std::logic_error("the window " + Owner().Name + " has no Animator");
}

}  // namespace game
