/*
 * Runs a frame as a row of phases, each with a list of callbacks that Guarded shields from one
 * another's exceptions. RunFrame moves the clocks on first, so callbacks see the new times. The
 * constructor registers the loop's own work for posted functions, waits and tweens, which
 * therefore runs first in its phases.
 */
#include "engine/loop/frame_loop.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "engine/log/log.h"
#include "engine/motion/tween_list.h"
#include "engine/tasks/wait.h"
#include "engine/time/world_clock.h"

namespace engine {
namespace {

FrameLoop* current = nullptr;

// The names are looked up by phase number, so their order must match Phase.
constexpr std::array<std::string_view, static_cast<size_t>(Phase::Count)> kPhaseNames{
    "posted work", "input", "waits", "started", "update", "animation", "late update", "layout", "drawing", "cleanup"};

}  // namespace

void Guarded(std::string_view name, FunctionRef<void()> callback) {
    try {
        callback();
    } catch (...) {
        LogException(std::current_exception(), name);
    }
}

FrameLoop::FrameLoop() : _waits(std::make_unique<WaitList>()), _tweens(std::make_unique<TweenList>()) {
    if (current) throw std::logic_error("there is a frame loop already");
    current = this;
    On(Phase::Posted, [this] { RunPosted(); });
    On(Phase::Waits, [this] { _waits->Step(_clock); });
    On(Phase::Animation, [this] { _tweens->Step(_clock); });
}

FrameLoop::~FrameLoop() {
    // Ends all waiting tasks while everything else still exists.
    _waits->CancelAll();
    _tweens.reset();
    // Cleared last, so that code run by the steps above can still call Current.
    current = nullptr;
}

FrameLoop& FrameLoop::Current() {
    if (!current) throw std::logic_error("no frame loop is running");
    return *current;
}

void FrameLoop::On(Phase phase, std::function<void()> callback) {
    _phases[static_cast<size_t>(phase)].push_back(std::move(callback));
}

void FrameLoop::RunFrame(float seconds) {
    _clock.Advance(seconds);
    SetClock::PassFrame(seconds);
    for (size_t phase = 0; phase < _phases.size(); ++phase) {
        for (size_t i = 0; i < _phases[phase].size(); ++i) Guarded(kPhaseNames[phase], _phases[phase][i]);
    }
}

void FrameLoop::RunFor(float seconds, float frame) {
    // Subtracting 1e-4 absorbs rounding errors: a quotient of 6.00001 gives 6 frames, not 7, while
    // 6.5 gives 7.
    for (int left = static_cast<int>(std::ceil(seconds / frame - 1e-4f)); left > 0; --left) RunFrame(frame);
}

void FrameLoop::SetTimeScale(float scale) { _clock.Scale = std::clamp(scale, 0.1f, 10.0f); }

void FrameLoop::Post(std::function<void()> work) {
    std::lock_guard lock(_postedMutex);
    _posted.push_back(std::move(work));
}

void FrameLoop::RunPosted() {
    DeliverLogOfOtherThreads();
    {
        std::lock_guard lock(_postedMutex);
        if (_posted.empty()) return;
        // Work runs without the lock, so it may call Post itself; that new work waits for the next
        // frame.
        _running.swap(_posted);
    }
    for (const auto& work : _running) Guarded("posted work", work);
    _running.clear();
}

}  // namespace engine
