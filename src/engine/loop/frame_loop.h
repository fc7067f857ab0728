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

// The phases of a frame, in this order.
enum class Phase : uint8_t {
    Posted,      // work of other threads; pause, resume and quit notices
    Input,       // pointer and widget events
    Waits,       // tasks and routines whose wait is over continue
    Started,     // first call of new components
    Update,      // the persistent frame object first, which drives the simulation, then the others
    Animation,   // tweens, then animators, skeletons, particles
    LateUpdate,  // the board's pointer flags, which are set for one frame, are cleared here
    Layout,
    Draw,
    Cleanup,  // memory of destroyed objects is freed
    Count
};

// Runs everything, frame by frame. An exception ends only the callback that has thrown it: it is logged, and the next
// callback runs. Only one loop exists at a time. Tests create their own and run it with fixed frame times.
class FrameLoop {
public:
    FrameLoop();
    ~FrameLoop();
    FrameLoop(const FrameLoop&) = delete;
    FrameLoop& operator=(const FrameLoop&) = delete;

    // The loop of this run. Throws when there is none.
    static FrameLoop& Current();

    // Adds a callback to a phase, after the others. It stays as long as the loop.
    void On(Phase phase, std::function<void()> callback);

    // Runs one whole frame that lasts the given number of seconds.
    void RunFrame(float seconds);
    // Runs frames of the same length until the time has passed.
    void RunFor(float seconds, float frame = 1.0f / 60);

    // Runs on the game's thread at the start of the next frame. May be called from any thread.
    void Post(std::function<void()> work);

    const FrameClock& Clock() const { return _clock; }
    // Limited to 0.1 to 10.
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

// Runs a callback. An exception is logged under the name and isn't passed on.
void Guarded(std::string_view name, FunctionRef<void()> callback);

}  // namespace engine
