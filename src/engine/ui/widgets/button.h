#pragma once

#include <optional>

#include "engine/binding/bound.h"
#include "engine/events/event.h"
#include "engine/ui/control.h"

namespace engine {

// Gives softly under the finger, and springs back. A derived class may extend the pointer handlers.
class Button : public Control, public IPointerDownHandler, public IPointerUpHandler, public IPointerClickHandler {
public:
    // How much smaller it gets while pressed; 0 for not at all.
    float Give = 0.08f;
    // Seconds that a finger must rest between two taps on it: for a price, and for what a second tap would undo.
    float Rest = 0;
    // For what hurries the answer to a tap: the next one of a quick series counts, too, though the first was for the
    // button that lay here before.
    bool TakesDoubleTaps = false;
    RECORD_FROM(Control, Button, Give, Rest, TakesDoubleTaps)
    BOUND(Clicked)

    Event<> Clicked;

    // As if the player had clicked: nothing happens while it is locked.
    void Click();
    Vector2 Squash() const override;

    bool TakesPress(const PointerEvent& event) override;
    void OnPointerDown(const PointerEvent& event) override;
    void OnPointerUp(const PointerEvent& event) override;
    void OnPointerClick(const PointerEvent& event) override;

protected:
    void OnDisabled() override;

private:
    // 0 at rest, 1 pressed home; below 0 while it overshoots.
    float Depth() const;
    size_t Price() const;
    void SetPointer(std::optional<int> pointer);

    std::optional<int> _pointer;
    double _changedAt = 0;
    float _depthAtChange = 0;
};

}  // namespace engine
