/*
 * Turns the engine's callbacks into events and runs a second thread that raises OnFastUpdate
 * besides the frames. OnCreated starts that thread, and both OnDestroyed and the destructor stop
 * it through StopFastLoop. The threads share _isPaused, which is atomic, and _isFinished, which
 * _mutex guards.
 */
#include "framework/updates/persistent_frame_object.h"

#include <chrono>

#include "engine/device/device.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::PersistentFrameObject)

namespace game {

using namespace engine;

PersistentFrameObject::~PersistentFrameObject() { StopFastLoop(); }

void PersistentFrameObject::Dispose() {
    if (IsAlive()) Owner().Destroy();
}

void PersistentFrameObject::OnCreated() {
    Owner().SurviveSceneChange();
    Device::Current().PauseChanged.Add(*this, [this](bool isPaused) { SetPaused(isPaused); });
    Device::Current().Quitting.Add(*this, [this] { OnApplicationQuitCalled(); });
    _fastLoop = std::thread([this] { RunFastLoop(); });
}

void PersistentFrameObject::OnUpdate() {
    OnFrameUpdate();
    OnFastUpdate.Raise();
}

void PersistentFrameObject::OnLateUpdate() { OnLateFrameUpdate(); }

void PersistentFrameObject::OnDestroyed() {
    StopFastLoop();
    OnDestroyCalled();
}

void PersistentFrameObject::SetPaused(bool isPaused) {
    // exchange returns the old state, so a repeated report raises nothing.
    if (_isPaused.exchange(isPaused) == isPaused) return;
    (isPaused ? OnPaused : OnResumed).Raise();
}

void PersistentFrameObject::RunFastLoop() {
    constexpr std::chrono::milliseconds kPeriod(10);
    while (true) {
        if (!_isPaused) Guarded("PersistentFrameObject", [this] { OnFastUpdate.Raise(); });
        std::unique_lock lock(_mutex);
        // True means that StopFastLoop has asked for the end; after 10 ms without that, the loop
        // goes on.
        if (_wake.wait_for(lock, kPeriod, [this] { return _isFinished; })) return;
    }
}

void PersistentFrameObject::StopFastLoop() {
    // After the first join the thread isn't joinable, so a second call returns here.
    if (!_fastLoop.joinable()) return;
    {
        std::scoped_lock lock(_mutex);
        _isFinished = true;
    }
    _wake.notify_one();
    _fastLoop.join();
}

}  // namespace game
