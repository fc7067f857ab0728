#pragma once

#include "engine/container/injected.h"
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
    void OnWindowOpen();
    void OnWindowClose();

    RECORD_FROM(engine::Component, WindowBackgroundController, Window, MainCanvas, BackgroundObject)

private:
    void OnStarted() override;
    void OnEnabled() override;
    // Also with a Window: it may be hidden without its closing animation.
    void OnDisabled() override { OnWindowClose(); }

    engine::Optional<UIBackgroundService> _backgroundService;
    bool _active = false;
};

}  // namespace game
