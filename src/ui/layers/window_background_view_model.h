#pragma once

#include "ui/windows/animated_window_base.h"

namespace engine {
class Canvas;
}

namespace game {

// The shared dimming.
class WindowBackgroundViewModel : public AnimatedWindowBase {
public:
    // Fades in, even if it was just fading out.
    void Init();
    void SetOrder(int order);

    RECORD_FROM(AnimatedWindowBase, WindowBackgroundViewModel, _mainCanvas)

private:
    engine::Ref<engine::Canvas> _mainCanvas;
};

}  // namespace game
