#pragma once

#include "engine/motion/tween.h"
#include "ui/windows/ui_window_base.h"

namespace engine {
class Animator;
}

namespace game {

// A window that leaves through an animation. Close runs OnBeforeClose, raises BeforeClose and sets the trigger "Close";
// after the delay come OnWindowClose and the window's OnClose.
class AnimatedWindowBase : public UiWindowBase {
public:
    engine::Event<AnimatedWindowBase&> BeforeClose;
    // From the start of a close until it ends, fails or is cancelled. Close does nothing meanwhile.
    bool IsClosing = false;

    void Close() override;
    // The window stays; whoever calls this plays its opening again.
    void CancelClose();

    // The authored one, else that of the window's own object.
    engine::Animator& Animator() const;
    float CloseDelay() const { return _closeDelay; }

    RECORD_FROM(UiWindowBase, AnimatedWindowBase, _animator, _closeDelay)

protected:
    virtual void OnBeforeClose() {}
    virtual void OnWindowClose() {}

private:
    void FinishClose();

    engine::Ref<engine::Animator> _animator;
    float _closeDelay = 0.2f;  // as long as the closing in animators/window
    engine::Tween _closeTween;
};

}  // namespace game
