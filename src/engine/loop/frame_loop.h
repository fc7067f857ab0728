#pragma once

#include <array>
#include <cstdint>
#include <functional>
#include <memory>
#include <mutex>
#include <string_view>
#include <vector>

#include "engine/collections/function_ref.h"
#include "engine/loop/clock.h"

namespace engine {

class TweenList;
class WaitList;

// What happens in a frame, in this order.
enum class Phase : uint8_t {
    Posted,      // work of other threads; pause, resume and quit notices
    Input,       // pointer and widget events
    Waits,       // tasks and routines whose wait is over go on
    Started,     // first call of new components
    Update,      // the persistent frame object first, which drives the simulation, then the others
    Animation,   // tweens, then animators, skeletons, particles
    LateUpdate,  // the board's one-frame pointer flags fall here
    Layout,
    Draw,
    Cleanup,  // memory of destroyed objects is freed
    Count
};

// Drives everything, one frame after another. An exception ends only the callback it came through: it is logged and the
// next one runs. One loop exists at a time; tests make their own and step it with set frame times.
class FrameLoop {
public:
    FrameLoop();
    ~FrameLoop();
    FrameLoop(const FrameLoop&) = delete;
    FrameLoop& operator=(const FrameLoop&) = delete;

    // The loop of this run. Throws when there is none.
    static FrameLoop& Current();

    // Adds a callback to a phase, after those that are there. It stays for the life of the loop.
    void On(Phase phase, std::function<void()> callback);

    // One whole frame that lasts the given seconds.
    void RunFrame(float seconds);
    // Frames of the same length until the time has passed.
    void RunFor(float seconds, float frame = 1.0f / 60);

    // Runs on the game's thread at the start of the next frame. May be called from any thread.
    void Post(std::function<void()> work);

    const FrameClock& Clock() const { return _clock; }
    // Kept between 0.1 and 10.
    void SetTimeScale(float scale);
    WaitList& Waits() { return *_waits; }
    TweenList& Tweens() { return *_tweens; }

    int TargetFrameRate = 60;

private:
    void RunPosted();

    FrameClock _clock;
    std::array<std::vector<std::function<void()>>, static_cast<size_t>(Phase::Count)> _phases;
    std::unique_ptr<WaitList> _waits;
    std::unique_ptr<TweenList> _tweens;
    std::mutex _postedMutex;
    std::vector<std::function<void()>> _posted;
    std::vector<std::function<void()>> _running;
};

// Runs a callback; what it throws is logged under the name and goes no further.
void Guarded(std::string_view name, FunctionRef<void()> callback);

}  // namespace engine
