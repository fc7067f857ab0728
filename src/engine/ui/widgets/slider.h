#pragma once

#include "engine/binding/bound.h"
#include "engine/events/event.h"
#include "engine/ui/control.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/image.h"

namespace engine {

// A value that is set along a bar, from left to right. The template ui/slider has one.
class Slider : public Control, public IPointerDownHandler, public IDragHandler, public ILateUpdated {
public:
    // If it is written directly, the change is reported in the late update of the same frame.
    float Value = 0;
    float Min = 0;
    float Max = 1;
    bool WholeNumbers = false;
    Ref<Image> Filling;
    // Moves along its parent's frame.
    Ref<Frame> Handle;
    RECORD_FROM(Control, Slider, Value, Min, Max, WholeNumbers, Filling, Handle)
    BOUND(Value, Min, Max, ValueChanged)

    // Raised whether the player or the code has changed it.
    Event<float> ValueChanged;

    // Reports a change at once.
    void SetValue(float value);
    // The value from 0 to 1.
    float Fraction() const;

    void OnPointerDown(const PointerEvent& event) override { Follow(event); }
    void OnDrag(const PointerEvent& event) override { Follow(event); }
    void OnLateUpdate() override { SetValue(Value); }

protected:
    void OnCreated() override;

private:
    void Follow(const PointerEvent& event);
    void Show();

    float _reported = 0;
};

}  // namespace engine
