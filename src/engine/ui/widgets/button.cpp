#include "engine/ui/widgets/button.h"

#include <cmath>

#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"
#include "engine/ui/pointers.h"

DEFINE_COMPONENT(engine::Button)

namespace engine {
namespace {

// Per second.
constexpr float kSinking = 35;
constexpr float kSettling = 10;
constexpr float kSwing = 26;
constexpr float kSecondsToRest = 0.6f;

// A finger may tap twice where the first tap has brought another button. Nobody has read a price as soon as that.
constexpr float kDoubleTap = 0.3f;
constexpr float kUnread = 0.8f;

}  // namespace

void Button::Click() {
    if (IsInteractable()) Clicked();
}

void Button::OnPointerDown(const PointerEvent& event) {
    if (Accepts(event) && !_pointer) SetPointer(event.PointerId);
}

void Button::OnPointerUp(const PointerEvent& event) {
    if (_pointer == event.PointerId) SetPointer(std::nullopt);
}

void Button::OnPointerClick(const PointerEvent& event) {
    if (!Accepts(event)) return;
    const double now = FrameLoop::Current().Clock().UnscaledTime;
    const bool isEcho = !TakesDoubleTaps && Pointers::Current().IsEcho(event, Owner(), Rest > 0 ? kUnread : kDoubleTap);
    if (isEcho || now < _restsSince + Rest) return;
    _restsSince = now;
    Click();
}

void Button::OnEnabled() { _restsSince = FrameLoop::Current().Clock().UnscaledTime; }

void Button::OnDisabled() {
    _pointer.reset();
    _depthAtChange = 0;
}

void Button::SetPointer(std::optional<int> pointer) {
    // Even the quickest tap is seen.
    _depthAtChange = pointer ? Depth() : std::max(Depth(), 0.7f);
    _changedAt = FrameLoop::Current().Clock().UnscaledTime;
    _pointer = pointer;
}

// Follows from the time alone, so a button needs no call each frame.
float Button::Depth() const {
    if (!_pointer && _depthAtChange == 0) return 0;
    auto seconds = static_cast<float>(FrameLoop::Current().Clock().UnscaledTime - _changedAt);
    if (_pointer) return 1 + (_depthAtChange - 1) * std::exp(-kSinking * seconds);
    return seconds > kSecondsToRest ? 0 : _depthAtChange * std::exp(-kSettling * seconds) * std::cos(kSwing * seconds);
}

Vector2 Button::Squash() const {
    float give = Give * Depth();
    return {1 - give / 2, 1 - give};
}

}  // namespace engine
