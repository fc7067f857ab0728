#pragma once

#include "engine/events/event.h"

namespace game {

// A way to open the debug menu.
class CheatActivator : public engine::Tracked {
public:
    engine::Event<> OnActivate;

    // Each frame while the menu is closed.
    virtual void Update() = 0;

protected:
    void ActivateHandler() { OnActivate(); }
};

// Three fingers or the right mouse button, held for a second. It fires again for as long as they stay.
class TimedHoldCheatActivator final : public CheatActivator {
public:
    void Update() override;

private:
    bool _delayStarted = false;
    float _timer = 0;
};

}  // namespace game
