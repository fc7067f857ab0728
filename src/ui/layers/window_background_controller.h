#pragma once

#include "engine/container/injected.h"
#include "engine/motion/tween.h"
#include "engine/scene/component.h"

namespace engine {
class Canvas;
class CanvasGroup;
}  // namespace engine

namespace game {

class AnimatedWindowBase;
class UIBackgroundService;

// Asks for the shared dimming while its window is shown, until that begins to close.
class WindowBackgroundController : public engine::Component {
public:
    engine::Ref<AnimatedWindowBase> Window;  // without one: that of the own object, if any
    engine::Ref<engine::Canvas> MainCanvas;
    // The window's own dimming, which the shared one replaces. It stays before the game's scene is loaded.
    engine::Ref<engine::CanvasGroup> BackgroundObject;

    void Construct(engine::Optional<UIBackgroundService> service) { _backgroundService = service; }

    void SetState(bool isActive);
    // Another window lies over this one, which fades from sight meanwhile: two titles at once are one too many.
    void SetCovered(bool isCovered);
    bool IsCovered() const { return _isCovered; }
    void OnWindowOpen();
    void OnWindowClose();

    RECORD_FROM(engine::Component, WindowBackgroundController, Window, MainCanvas, BackgroundObject, _whole)

private:
    void OnStarted() override;
    void OnEnabled() override;
    // Also with a Window: it may be hidden without its closing animation.
    void OnDisabled() override;

    engine::Ref<engine::CanvasGroup> _whole;  // without one the window is seen below others
    engine::Optional<UIBackgroundService> _backgroundService;
    bool _active = false;
    bool _isCovered = false;
    engine::Tween _fade;
};

}  // namespace game
