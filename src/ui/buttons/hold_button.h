#pragma once

#include "engine/ui/widgets/button.h"

namespace game {

// A button that also fires when it is held for a while, once for each press.
class HoldButton : public engine::Button, public engine::IUpdated {
public:
    engine::Event<> onHold;

    // How many seconds it has been held, and how many it takes.
    float Timer() const { return _timer; }
    float Duration() const { return _holdDuration; }

    void OnPointerDown(const engine::PointerEvent& event) override;
    void OnPointerUp(const engine::PointerEvent& event) override;
    void OnPointerClick(const engine::PointerEvent& event) override;
    void OnUpdate() override;

    BOUND(onHold)
    RECORD_FROM(engine::Button, HoldButton, _holdDuration, _ignoreClickOnHold)

private:
    void OnDisabled() override;
    void EndHold();

    float _holdDuration = 0.5f;
    bool _ignoreClickOnHold = false;
    float _timer = 0;
    bool _isPointerDown = false;
    bool _holdProcessed = false;
};

}  // namespace game
