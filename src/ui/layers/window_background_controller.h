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

// Requests the shared dimming while its window is open, until the window begins to close.
class WindowBackgroundController : public engine::Component {
public:
    engine::Ref<AnimatedWindowBase> Window;  // if null, a window on its own object, if there is one
    engine::Ref<engine::Canvas> MainCanvas;
    // The window's own dimming, which is used only before the game's scene is loaded. After that the shared one
    // replaces it.
    engine::Ref<engine::CanvasGroup> BackgroundObject;

    void Construct(engine::Optional<UIBackgroundService> service) { _backgroundService = service; }

    void SetState(bool isActive);
    // Another window covers this one, which fades out meanwhile, so that the player doesn't see two titles at once.
    void SetCovered(bool isCovered);
    bool IsCovered() const { return _isCovered; }
    void OnWindowOpen();
    void OnWindowClose();

    RECORD_FROM(engine::Component, WindowBackgroundController, Window, MainCanvas, BackgroundObject, _whole)

private:
    void OnStarted() override;
    void OnEnabled() override;
    // Needed even with a Window, because that may be hidden without its closing animation.
    void OnDisabled() override;

    engine::Ref<engine::CanvasGroup> _whole;  // if null, the window stays visible below others
    engine::Optional<UIBackgroundService> _backgroundService;
    bool _active = false;
    bool _isCovered = false;
    engine::Tween _fade;
};

}  // namespace game
