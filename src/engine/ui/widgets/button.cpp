#include "engine/ui/widgets/button.h"

#include <cmath>

#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"
#include "engine/ui/pointers.h"
#include "engine/ui/ui.h"
#include "engine/ui/widgets/label.h"

DEFINE_COMPONENT(engine::Button)

namespace engine {
namespace {

// Per second.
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

bool Button::TakesPress(const PointerEvent& event, Object& owner) {
    return IsInteractable() &&
           (TakesDoubleTaps || Pointers::Current().Taps.AreFor(owner, event.PressPosition, Price()));
}

// What all below it says, if that must be read first.
std::optional<size_t> Button::Price() const {
    if (!CountsOnce) return std::nullopt;
    size_t price = 0;
    for (const Label* label : Owner().AllBelow<Label>()) price = price * 31 + std::hash<std::string>()(label->Text);
    return price;
}

void Button::OnPointerDown(const PointerEvent& event) {
    if (event.MayClick && IsInteractable() && !_pointer) SetPointer(event.PointerId);
}

void Button::OnPointerUp(const PointerEvent& event) {
    if (_pointer == event.PointerId) SetPointer(std::nullopt);
}

void Button::OnPointerClick(const PointerEvent&) {
    if (IsInteractable()) Click();
}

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
