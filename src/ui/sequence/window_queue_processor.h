#pragma once

#include <algorithm>

#include "engine/scene/component.h"

namespace game {

// Lets the tutorial stop the sequencer for a while. It is a component of the HUD; the window system counts the delay
// down.
class WindowQueueProcessor : public engine::Component {
public:
    float Delay = 0;        // seconds; the sequencer isn't ticked while it is above 0
    bool IsLocked = false;  // only for the tutorial; the sequencer doesn't check it

    void AddDelay(float seconds) { Delay = std::max(Delay, 0.0f) + seconds; }
    void ResetDelay() { Delay = 0; }
    void SetState(bool isLocked) { IsLocked = isLocked; }

    RECORD_FROM(engine::Component, WindowQueueProcessor)
};

}  // namespace game
