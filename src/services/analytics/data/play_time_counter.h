#pragma once

#include <algorithm>
#include <utility>

#include "engine/loop/frame_loop.h"

namespace game {

// Hands out the time of this run, each second once.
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
