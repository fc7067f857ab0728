#include "engine/ui/widgets/price.h"

#include "engine/input/input.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/differs.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/pointers.h"
#include "engine/ui/widgets/button.h"
#include "engine/ui/widgets/image.h"
#include "engine/ui/widgets/label.h"

DEFINE_COMPONENT(engine::Price)

namespace engine {
namespace {

double Now() { return FrameLoop::Current().Clock().UnscaledTime; }

void Read(const Object& object, size_t& words) {
    if (!object.IsActive()) return;
    if (const auto* label = object.Get<Label>()) words = words * 31 + std::hash<std::string>()(label->Text);
    if (const auto* image = object.Get<Image>()) words = words * 31 + std::hash<const Sprite*>()(image->Sprite.Get());
    for (const Object* child : object.Children()) Read(*child, words);
}

}  // namespace

bool Price::TakesPress(const PointerEvent& event) const {
    if (!IsSmall) return event.DecidedAt >= _readAt;
    const bool mayMeanOthers = CoversOthers && Now() < _newAt + QuickTaps::kReading;
    return Now() >= _readAt && (!mayMeanOthers || IsMiddle(event.PressPosition));
}

void Price::WasTaken() { ReadUntil(Now() + QuickTaps::kLook); }

void Price::IsNew(double seconds) {
    _newAt = Now();
    ReadUntil(_newAt + seconds);
}

void Price::ReadUntil(double time) { _readAt = std::max(_readAt, time); }

void Price::OnEnabled() {
    IsNew(IsSmall ? QuickTaps::kLook : IsUnexpected ? QuickTaps::kSurprised : QuickTaps::kReading);
}

void Price::OnLateUpdate() {
    if (Differs(_words, Words())) OnEnabled();
    if (IsCovered()) return IsNew(QuickTaps::kLook);
    if (HasMoved()) ReadUntil(Now() + QuickTaps::kLook);
    const bool mayBeMissed = !IsSmall && Now() < _newAt + QuickTaps::kLook;
    if (mayBeMissed && IsUnderFinger()) ReadUntil(_newAt + QuickTaps::kSurprised);
}

size_t Price::Words() const {
    size_t words = 0;
    for (const Ref<Object>& each : Told) {
        if (each) Read(*each, words);
    }
    if (Told.empty()) Read(Owner(), words);
    return words;
}

bool Price::HasMoved() {
    constexpr float kSamePlace = 0.03f;  // of the screen's height: a button may bounce
    const Canvas* canvas = Canvas::RootOf(Owner());
    if (!canvas) return false;
    const Vector2 place = canvas->WorldToScreen().Point(Owner().ToWorld(Frame::Of(Owner()).LastArea().Center()));
    const float bounce = kSamePlace * static_cast<float>(Input::Current().ScreenSize().Y);
    if (Vector2::Distance(place, _place) < bounce) return false;
    _place = place;
    return true;
}

bool Price::IsMiddle(Vector2 point) const {
    const auto* button = Owner().GetAbove<Button>();
    const Rect area = Frame::Of(button ? button->Owner() : Owner()).ScreenRect();
    return std::abs(point.X - area.Center().X) < area.Width / 5;
}

bool Price::IsUnderFinger() const {
    const std::optional<Vector2> tap = Pointers::Current().Taps.JustTapped();
    const auto* button = tap ? Owner().GetAbove<Button>() : nullptr;
    return button && Frame::Of(button->Owner()).ContainsScreenPoint(*tap);
}

// A window fades while another one lies over it.
bool Price::IsCovered() const {
    for (const Object* object = &Owner(); object; object = object->Parent()) {
        const auto* group = object->Get<CanvasGroup>();
        if (group && group->Alpha < 0.5f) return true;
    }
    return false;
}

}  // namespace engine
