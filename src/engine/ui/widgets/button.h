#pragma once

#include <optional>

#include "engine/binding/bound.h"
#include "engine/events/event.h"
#include "engine/ui/control.h"
#include "engine/ui/reason.h"

namespace engine {

// Gives softly under the finger, and springs back. What costs has a Price on it or below it. A derived class may extend
// the pointer handlers.
class Button : public Control, public IPointerDownHandler, public IPointerUpHandler, public IPointerClickHandler {
public:
    // Why it can't be used, or nothing. With a reason it is grey; it still takes a tap, and answers with the reason.
    std::optional<Reason> WhyNot;
    // How much smaller it gets while pressed; 0 for not at all.
    float Give = 0.08f;
    RECORD_FROM(Control, Button, WhyNot, Give)
    BOUND(WhyNot, Clicked, Refused)

    Event<> Clicked;
    // Clicked in vain. The reason itself is told by whoever hears Ui::Refused.
    Event<> Refused;

    // As if the player had clicked: nothing happens while a group locks it.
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
    // 0 at rest, 1 pressed home; below 0 while it overshoots.
    float Depth() const;
    void SetPointer(std::optional<int> pointer);
    void Spring(float depth, std::optional<int> pointer);

    std::optional<int> _pointer;
    double _changedAt = 0;
    float _depthAtChange = 0;
};

}  // namespace engine
