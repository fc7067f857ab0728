#pragma once

#include <vector>

#include "engine/container/injected.h"
#include "engine/scene/component.h"

namespace engine {
class Canvas;
class Drawable;
}  // namespace engine

namespace game {

class UILayerService;
class UiWindowBase;

// Gives a window its place in the stack while it is shown.
class WindowLayerController : public engine::Component {
public:
    // Before the game's scene is loaded there is no stack. Windows of that time keep the order of their templates.
    void Construct(engine::Optional<UILayerService> layers) { _layers = layers; }

    // The window that the template names, else the one on its own object.
    UiWindowBase* Window() const;
    void OnWindowOpen();
    void OnWindowClose();
    // The window's other canvases and its particles keep their distance from its main canvas.
    void SetOrder(int order);

    RECORD_FROM(engine::Component, WindowLayerController, _window, _manualStateControl, _mainCanvas,
                _additionalCanvases, _particles)

private:
    void OnEnabled() override;
    void OnDisabled() override;

    engine::Ref<UiWindowBase> _window;
    bool _manualStateControl = false;  // then the window's code tells when it opens and closes
    engine::Ref<engine::Canvas> _mainCanvas;
    std::vector<engine::Ref<engine::Canvas>> _additionalCanvases;
    std::vector<engine::Ref<engine::Drawable>> _particles;
    engine::Optional<UILayerService> _layers;
};

}  // namespace game
