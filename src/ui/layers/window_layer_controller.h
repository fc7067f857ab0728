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
    // There is no stack before the game's scene is loaded; a window of that time keeps its authored order.
    void Construct(engine::Optional<UILayerService> layers) { _layers = layers; }

    // The authored one, else that of the own object.
    UiWindowBase* Window() const;
    void OnWindowOpen();
    void OnWindowClose();
    // The other canvases and the particles keep their distance from the main canvas.
    void SetOrder(int order);

    RECORD_FROM(engine::Component, WindowLayerController, _window, _manualStateControl, _mainCanvas,
                _additionalCanvases, _particles)

private:
    void OnEnabled() override;
    void OnDisabled() override;

    engine::Ref<UiWindowBase> _window;
    bool _manualStateControl = false;  // the window's code reports opening and closing
    engine::Ref<engine::Canvas> _mainCanvas;
    std::vector<engine::Ref<engine::Canvas>> _additionalCanvases;
    std::vector<engine::Ref<engine::Drawable>> _particles;
    engine::Optional<UILayerService> _layers;
};

}  // namespace game
