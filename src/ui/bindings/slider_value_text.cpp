/*
 * Shows a slider's value as text. The slider may stand on another object and is reached through
 * the record, while the Label must be on this one.
 */
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "engine/ui/widgets/label.h"
#include "engine/ui/widgets/slider.h"
#include "ui/bindings/needed.h"

namespace game {

// Writes a slider's value into the Label beside it.
class SliderValueText : public engine::Component {
public:
    void OnValueChanged(float value) {
        // With _roundToInt, 2.9 is shown as 2 and -2.9 as -2.
        Needed<engine::Label>(*this).Text =
            _roundToInt ? engine::ToText(static_cast<int>(value)) : engine::ToText(value);
    }

    RECORD_FROM(engine::Component, SliderValueText, _slider, _roundToInt)

private:
    void OnCreated() override {
        _slider->ValueChanged.Add(*this, [this](float value) { OnValueChanged(value); });
        // The event tells only of later changes, so the starting value is written here.
        OnValueChanged(_slider->Value);
    }

    engine::Ref<engine::Slider> _slider;
    bool _roundToInt = false;  // cuts off the fraction
};

}  // namespace game

DEFINE_COMPONENT(game::SliderValueText)
