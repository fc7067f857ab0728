#include "engine/ui/widgets/price.h"

#include "engine/input/input.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/differs.h"
#include "engine/ui/layout/frame.h"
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

bool Price::TakesPress() {
    if (Now() >= _readAt) return true;
    if (Now() < _newAt + kInsists) ReadFor(_takes);
    return false;
}

void Price::WasTaken() {
    ReadFor(IsSmall ? kDoubleTap : kSlowDoubleTap);
    _takes = 0;
}

void Price::IsNew(double seconds) {
    _newAt = Now();
    ReadFor(seconds);
}

void Price::ReadFor(double seconds) {
    if (_readAt > Now() + seconds) return;
    _readAt = Now() + seconds;
    _takes = seconds;
}

void Price::OnEnabled() { IsNew(IsSmall ? kLook : kReading); }

void Price::OnLateUpdate() {
    constexpr float kSamePlace = 0.03f;  // of the screen's height: a button may bounce
    if (Differs(_words, Words())) OnEnabled();
    const Vector2 place = Place();
    const bool stays =
        Vector2::Distance(place, _place) < kSamePlace * static_cast<float>(Input::Current().ScreenSize().Y);
    if (stays && !IsCovered()) return;
    _place = place;
    IsNew(kLook);
}

size_t Price::Words() const {
    size_t words = 0;
    for (const Ref<Object>& each : Told) {
        if (each) Read(*each, words);
    }
    if (Told.empty()) Read(Owner(), words);
    return words;
}

// As the last layout left it.
Vector2 Price::Place() const {
    const Canvas* canvas = Canvas::RootOf(Owner());
    return canvas ? canvas->WorldToScreen().Point(Owner().ToWorld(Frame::Of(Owner()).LastArea().Center())) : Vector2{};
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
