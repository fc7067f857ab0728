#include "engine/ui/widgets/slider.h"

#include "engine/math/interpolate.h"
#include "engine/scene/define_component.h"
#include "engine/ui/differs.h"

DEFINE_COMPONENT(engine::Slider)

namespace engine {

void Slider::OnCreated() {
    Control::OnCreated();
    _reported = Value;
    Show();
}

float Slider::Fraction() const { return Clamp01(InverseLerp(Min, Max, Value)); }

void Slider::SetValue(float value) {
    Value = std::clamp(WholeNumbers ? std::round(value) : value, Min, std::max(Min, Max));
    Show();
    if (Differs(_reported, Value)) ValueChanged(Value);
}

void Slider::Show() {
    if (Filling) Filling->Fill = Fraction();
    if (Handle) {
        Handle->Anchor = Anchors::At({Fraction(), 0.5f});
        Handle->Pivot = {0.5f, 0.5f};
    }
}

void Slider::Follow(const PointerEvent& event) {
    if (!IsInteractable()) return;
    const Frame& track = Frame::Of(Handle ? *Handle->Owner().Parent() : Owner());
    const Rect& area = track.LastArea();
    SetValue(Lerp(Min, Max, InverseLerp(area.Left(), area.Right(), track.FromScreen(event.Position).X)));
}

}  // namespace engine
