#pragma once

#include <functional>

#include "ui/windows/animated_window_base.h"

namespace game {

// A question with two answers. Only the first tap counts: while the window closes, taps do nothing.
class TwoOptionsPopupViewModel : public AnimatedWindowBase {
public:
    // Either action may be empty.
    virtual void Init(std::function<void()> confirm, std::function<void()> cancel);
    virtual void Confirm() { Answer(_confirm); }
    virtual void Cancel() { Answer(_cancel); }

    BOUND(Confirm, Cancel)
    RECORD_FROM(AnimatedWindowBase, TwoOptionsPopupViewModel)

private:
    void Answer(std::function<void()> callback);

    std::function<void()> _confirm;
    std::function<void()> _cancel;
};

}  // namespace game
