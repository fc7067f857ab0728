#include "engine/ui/widgets/price.h"

#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"
#include "engine/ui/differs.h"
#include "engine/ui/pointers.h"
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

bool Price::IsSeen(Vector2 press) const {
    constexpr double kComingUp = 0.1, kAim = 0.4, kReading = 0.6, kSurprise = 1;
    const double seconds = Now() - _changedAt;
    switch (Kind) {
        case PriceKind::Usual: return seconds >= kReading;
        case PriceKind::Small: return seconds >= kComingUp;
        case PriceKind::Sale: return seconds >= (AimsBehind && AimsBehind(press) ? kAim : kComingUp);
        case PriceKind::Unexpected: return seconds >= kSurprise && Pointers::Current().Taps.IsCalm();
    }
    return true;
}

void Price::OnEnabled() { _changedAt = Now(); }

void Price::OnLateUpdate() {
    if (Differs(_words, Words())) _changedAt = Now();
}

size_t Price::Words() const {
    size_t words = 0;
    for (const Ref<Object>& each : Told) {
        if (each) Read(*each, words);
    }
    if (Told.empty()) Read(Owner(), words);
    return words;
}

}  // namespace engine
