#pragma once

namespace engine {

// One sample of stereo sound, from -1 to 1.
struct AudioFrame {
    float Left = 0;
    float Right = 0;
};

}  // namespace engine
