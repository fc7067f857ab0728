#pragma once

#include <algorithm>

#include "engine/loop/frame_loop.h"

namespace game {

// What is still coming out of a chest. No window that comes by itself covers it before it was seen.
class Arrivals {
public:
    void Expect(float seconds) { _last = std::max(_last, Now() + seconds); }
    // Until the last has come, and the player has seen it.
    float SecondsUntilSeen() const {
        constexpr double kLook = 0.8;
        return static_cast<float>(std::max(_last + kLook - Now(), 0.0));
    }

private:
    static double Now() { return engine::FrameLoop::Current().Clock().Time; }

    double _last = -1;
};

}  // namespace game
