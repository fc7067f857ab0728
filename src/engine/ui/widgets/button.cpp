#include "engine/ui/widgets/button.h"

#include <cmath>

#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"
#include "engine/ui/pointers.h"
#include "engine/ui/ui.h"
#include "engine/ui/widgets/price.h"

DEFINE_COMPONENT(engine::Button)

namespace engine {
namespace {

// How fast a button sinks, swings and settles, per second.
constexpr float kSinking = 35;
constexpr float kSettling = 10;
constexpr float kSwing = 26;
constexpr float kSecondsToRest = 0.6f;

}  // namespace

void Button::Click() {
    if (!IsInteractable()) return;
    if (!WhyNot) return Clicked();
    Refused();
    Ui::Current().Refused(*WhyNot);
}

Object* Button::TakerOf(const PointerEvent& press, Object& owner) {
    const Price* price = WhyNot ? nullptr : owner.GetBelow<Price>();
    if (!IsInteractable() || (price && !price->IsSeen(press.PressPosition))) return nullptr;
    return TakesDoubleTaps ? &owner : IPointerClickHandler::TakerOf(press, owner);
}

void Button::OnPointerDown(const PointerEvent& event) {
    if (!IsInteractable() || _pointer) return;
    if (event.MayClick) return SetPointer(event.PointerId);
    Spring(-2.5f, std::nullopt);  // shows that it was pressed
}

void Button::OnPointerUp(const PointerEvent& event) {
    if (_pointer == event.PointerId) SetPointer(std::nullopt);
}

void Button::OnPointerClick(const PointerEvent&) {
    if (!IsInteractable()) return;
    if (Owner().GetBelow<Price>()) Pointers::Current().Taps.TurnPage();
    Click();
}

bool Button::IsGrey() const { return WhyNot.has_value(); }

void Button::OnDisabled() {
    _pointer.reset();
    _depthAtChange = 0;
}

// On release the button starts well pressed, so that even the quickest tap is visible.
void Button::SetPointer(std::optional<int> pointer) { Spring(pointer ? Depth() : std::max(Depth(), 0.7f), pointer); }

void Button::Spring(float depth, std::optional<int> pointer) {
    _depthAtChange = depth;
    _changedAt = FrameLoop::Current().Clock().UnscaledTime;
    _pointer = pointer;
}

// Calculated from the time since the last change, so a button needs no update in each frame.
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
