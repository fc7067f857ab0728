#pragma once

#include <algorithm>

#include "engine/loop/frame_loop.h"

namespace game {

// What is still coming out of a chest. Windows that open by themselves wait until the player has seen it.
class Arrivals {
public:
    void Expect(float seconds) { _last = std::max(_last, Now() + seconds); }
    // Includes the time that the player needs to see the last one.
    float SecondsUntilSeen() const {
        constexpr double kLook = 0.8;
        return static_cast<float>(std::max(_last + kLook - Now(), 0.0));
    }

private:
    static double Now() { return engine::FrameLoop::Current().Clock().Time; }

    double _last = -1;
};

}  // namespace game
