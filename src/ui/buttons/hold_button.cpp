/*
 * Counts the time while a pointer is down and fires onHold when the duration is reached.
 * _holdProcessed outlasts the release, so that the click that follows can be held back.
 */
#include "ui/buttons/hold_button.h"

#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::HoldButton)

namespace game {

using namespace engine;

void HoldButton::OnPointerDown(const PointerEvent& event) {
    Button::OnPointerDown(event);
    _holdProcessed = false;
    // A button with a reason in WhyNot never starts to count.
    _isPointerDown = !WhyNot;
    _timer = 0;
}

void HoldButton::OnPointerUp(const PointerEvent& event) {
    Button::OnPointerUp(event);
    _isPointerDown = false;
    _timer = 0;
}

void HoldButton::OnPointerClick(const PointerEvent& event) {
    if (!_holdProcessed || !_ignoreClickOnHold) Button::OnPointerClick(event);
}

void HoldButton::OnUpdate() {
    if (!_isPointerDown) return;
    if (!IsInteractable()) return EndHold();
    _timer += FrameLoop::Current().Clock().Delta;
    if (_timer < _holdDuration) return;
    // The hold is ended before the event, so a handler that hides the button finds it finished,
    // and the next frame can't fire again.
    EndHold();
    onHold();
}

// A hidden button isn't told when the finger leaves it.
void HoldButton::OnDisabled() {
    Button::OnDisabled();
    EndHold();
}

void HoldButton::EndHold() {
    _timer = 0;
    _isPointerDown = false;
    _holdProcessed = true;
}

}  // namespace game
