#include "engine/host/real_time_loop.h"

#include <algorithm>
#include <chrono>
#include <thread>

#include "engine/device/device.h"
#include "engine/graphics/graphics.h"
#include "engine/loop/frame_loop.h"
#include "engine/loop/hurry.h"

namespace engine {

void RunInRealTime() {
    using Clock = std::chrono::steady_clock;
    // After a stall movements go on from where they were; the game's timers follow the world's clock anyway.
    constexpr float kLongestFrame = 0.1f;
    constexpr int kRateOutOfSight = 15;  // enough for each frame to count in full

    FrameLoop& loop = FrameLoop::Current();
    Clock::time_point last = Clock::now();
    Clock::time_point due = last;
    while (Device::Current().CurrentWish() == Device::Wish::Run) {
        std::this_thread::sleep_until(due);
        Clock::time_point now = Clock::now();
        // Outside of the frame, so that a window that can't be opened ends the run.
        Graphics::Current().TakeWindow();
        loop.RunFrame(std::min(std::chrono::duration<float>(now - last).count(), kLongestFrame));
        last = now;
        // Counted from when the frame was due, so that oversleeping doesn't add up; lost time is not made up for.
        const int rate = Graphics::Current().IsOutOfSight() ? kRateOutOfSight : std::max(loop.TargetFrameRate, 1);
        auto frame = Clock::duration(std::chrono::seconds(1)) / rate;
        // Some pause stays, since loading may be waiting for another thread or the network.
        due = Hurry::IsOn() ? now + std::chrono::milliseconds(1) : std::max(due + frame, now);
    }
}

}  // namespace engine
