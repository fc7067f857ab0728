#pragma once

#include "engine/events/event.h"

namespace game {

// A way to open the debug menu.
class CheatActivator : public engine::Tracked {
public:
    engine::Event<> OnActivate;

    // Called every frame while the menu is closed.
    virtual void Update() = 0;

protected:
    void ActivateHandler() { OnActivate(); }
};

// Opens the menu when three fingers or the right mouse button are held for a second. It is triggered again as long as
// they stay down.
class TimedHoldCheatActivator final : public CheatActivator {
public:
    void Update() override;

private:
    bool _delayStarted = false;
    float _timer = 0;
};

}  // namespace game
