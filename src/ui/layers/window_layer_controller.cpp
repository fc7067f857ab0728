/*
 * Reports a window's opening and closing to the layer service, and moves its canvases and
 * particles together to a new order. Enabling and disabling the component send the reports, unless
 * _manualStateControl leaves them to other code. Without a service they do nothing.
 */
#include "ui/layers/window_layer_controller.h"

#include "engine/graphics/drawable.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas.h"
#include "ui/layers/ui_layer_service.h"
#include "ui/windows/ui_window_base.h"

DEFINE_COMPONENT(game::WindowLayerController)

namespace game {

UiWindowBase* WindowLayerController::Window() const { return _window ? _window.Get() : Owner().Get<UiWindowBase>(); }

void WindowLayerController::OnWindowOpen() {
    if (_layers) _layers->OnWindowOpen(*this);
}

void WindowLayerController::OnWindowClose() {
    if (_layers) _layers->OnWindowClose(*this);
}

void WindowLayerController::SetOrder(int order) {
    // exchange returns the old order: going from 10 to 200 gives a shift of 190, so an additional
    // canvas at 12 ends at 202.
    int shift = order - std::exchange(_mainCanvas->SortingOrder, order);
    for (const auto& canvas : _additionalCanvases) {
        if (canvas) canvas->SortingOrder += shift;
    }
    for (const auto& particles : _particles) {
        if (particles) particles->Order += shift;
    }
}

void WindowLayerController::OnEnabled() {
    if (!_manualStateControl) OnWindowOpen();
}

void WindowLayerController::OnDisabled() {
    if (!_manualStateControl) OnWindowClose();
}

}  // namespace game
