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
    // After a long pause, animations continue where they were. The game's timers use the device's clock and aren't
    // affected.
    constexpr float kLongestFrame = 0.1f;
    constexpr int kRateOutOfSight = 15;  // at this rate, no frame is longer than kLongestFrame

    FrameLoop& loop = FrameLoop::Current();
    Clock::time_point last = Clock::now();
    Clock::time_point due = last;
    while (Device::Current().CurrentWish() == Device::Wish::Run) {
        std::this_thread::sleep_until(due);
        Clock::time_point now = Clock::now();
        // Called outside of the frame, so that the run ends when the window can't be opened.
        Graphics::Current().TakeWindow();
        loop.RunFrame(std::min(std::chrono::duration<float>(now - last).count(), kLongestFrame));
        last = now;
        // Counted from the time at which the frame was due, so that small delays don't add up. Lost time isn't made up
        // for.
        const int rate = Graphics::Current().IsOutOfSight() ? kRateOutOfSight : std::max(loop.TargetFrameRate, 1);
        auto frame = Clock::duration(std::chrono::seconds(1)) / rate;
        // A short pause remains, since loading may be waiting for another thread or the network.
        due = Hurry::IsOn() ? now + std::chrono::milliseconds(1) : std::max(due + frame, now);
    }
}

}  // namespace engine
