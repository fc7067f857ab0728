#pragma once

#include <algorithm>

#include "engine/scene/component.h"

namespace game {

// Lets the tutorial hold the sequencer back for a while. It stands on the HUD; the window system counts it down.
class WindowQueueProcessor : public engine::Component {
public:
    float Delay = 0;        // seconds; the sequencer isn't ticked while it is above 0
    bool IsLocked = false;  // the tutorial's own mark: the sequencer doesn't ask

    void AddDelay(float seconds) { Delay = std::max(Delay, 0.0f) + seconds; }
    void ResetDelay() { Delay = 0; }
    void SetState(bool isLocked) { IsLocked = isLocked; }

    RECORD_FROM(engine::Component, WindowQueueProcessor)
};

}  // namespace game
