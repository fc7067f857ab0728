#pragma once

#include <optional>

#include "engine/binding/bound.h"
#include "engine/events/event.h"
#include "engine/ui/control.h"
#include "engine/ui/reason.h"

namespace engine {

// Sinks softly under the finger, and springs back. A button that costs something needs a Price on it or below it. A
// derived class may extend the pointer handlers.
class Button : public Control, public IPointerDownHandler, public IPointerUpHandler, public IPointerClickHandler {
public:
    // The reason why it can't be used now, if any. The button is then grey, but still takes a tap, and reports the
    // reason.
    std::optional<Reason> WhyNot;
    // By how much it shrinks while it is pressed, as a part of its size.
    float Give = 0.08f;
    // For a button that speeds up what a tap has started: the second tap of a double tap counts for it, even if the
    // first was for another button in this place.
    bool TakesDoubleTaps = false;
    RECORD_FROM(Control, Button, WhyNot, Give, TakesDoubleTaps)
    BOUND(WhyNot, Clicked, Refused)

    Event<> Clicked;
    // The player has tapped it although it can't be used. Ui::Refused reports the reason.
    Event<> Refused;

    // Acts as if the player had clicked. Does nothing while a group locks the button.
    void Click();
    Vector2 Squash() const override;
    bool IsGrey() const override;

    Object* TakerOf(const PointerEvent& press, Object& owner) override;
    void OnPointerDown(const PointerEvent& event) override;
    void OnPointerUp(const PointerEvent& event) override;
    void OnPointerClick(const PointerEvent& event) override;

protected:
    void OnDisabled() override;

private:
    // How far it is pressed: 0 at rest, 1 fully pressed, below 0 while it springs back too far.
    float Depth() const;
    void SetPointer(std::optional<int> pointer);
    void Spring(float depth, std::optional<int> pointer);

    std::optional<int> _pointer;
    double _changedAt = 0;
    float _depthAtChange = 0;
};

}  // namespace engine
