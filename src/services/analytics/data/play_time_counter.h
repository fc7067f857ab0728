#pragma once

#include <algorithm>
#include <utility>

#include "engine/loop/frame_loop.h"

namespace game {

// Returns how much time has passed since its last call.
class PlayTimeCounter {
public:
    float TakeUncounted() {
        double now = engine::FrameLoop::Current().Clock().Time;
        return static_cast<float>(std::max(now - std::exchange(_counted, now), 0.0));
    }

private:
    double _counted = 0;
};

}  // namespace game
