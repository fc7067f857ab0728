#pragma once

#include "engine/motion/tween.h"
#include "ui/windows/ui_window_base.h"

namespace engine {
class Animator;
}

namespace game {

// A window with a closing animation. Close calls OnBeforeClose, raises BeforeClose and sets the trigger "Close". After
// the delay it calls OnWindowClose and raises OnClose.
class AnimatedWindowBase : public UiWindowBase {
public:
    engine::Event<AnimatedWindowBase&> BeforeClose;
    // True from the beginning of a close until it has ended, failed or been cancelled. Meanwhile Close does nothing.
    bool IsClosing = false;

    void Close() override;
    // The window stays open. The caller must play the opening animation again.
    void CancelClose();

    // The animator that the template names, else the one on the window's own object.
    engine::Animator& Animator() const;
    float CloseDelay() const { return _closeDelay; }

    RECORD_FROM(UiWindowBase, AnimatedWindowBase, _animator, _closeDelay)

protected:
    virtual void OnBeforeClose() {}
    virtual void OnWindowClose() {}

private:
    void FinishClose();

    engine::Ref<engine::Animator> _animator;
    float _closeDelay = 0.2f;  // the length of the closing animation in animators/window
    engine::Tween _closeTween;
};

}  // namespace game
