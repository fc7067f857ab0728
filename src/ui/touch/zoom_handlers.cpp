/*
 * Turns a two-finger pinch or wheel movement into zoom steps. At each update ZoomHandlers calls
 * ProcessZoom on its bound handler, which raises its own OnZoomEvent. The subscription from
 * OnStarted then raises the component's event with the same step.
 */
#include "ui/touch/zoom_handlers.h"

#include "engine/device/device.h"
#include "engine/input/input.h"
#include "engine/math/number.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::ZoomHandlers)

namespace game {

using namespace engine;

namespace {

constexpr float kDefaultDpi = 264;

}  // namespace

float ScreenDpi() { return Device::Current().DotsPerInch > 0 ? Device::Current().DotsPerInch : kDefaultDpi; }

void MultiTouchZoomHandler::ProcessZoom() {
    std::span<const Touch> touches = Input::Current().Touches();
    _isZoomProcess = touches.size() == 2;
    if (!_isZoomProcess) return;
    const Touch &first = touches[0], &second = touches[1];
    // Position minus Delta is where a finger was before this movement. At 264 dots per inch,
    // fingers that go from 528 to 264 pixels apart give a step of 1; spreading them gives a
    // negative step.
    float before = Vector2::Distance(first.Position - first.Delta, second.Position - second.Delta);
    OnZoomEvent((before - Vector2::Distance(first.Position, second.Position)) / ScreenDpi());
}

void DesktopZoomHandler::ProcessZoom() {
    float notches = Input::Current().Wheel().Y;
    _isZoomProcess = !NearlyEqual(notches, 0);
    if (_isZoomProcess) OnZoomEvent(notches);
}

void ZoomHandlers::OnStarted() {
    _zoomHandler->OnZoomEvent.Add(*this, [this](float step) { OnZoomEvent(step); });
}

}  // namespace game
