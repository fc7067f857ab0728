#pragma once

#include <atomic>
#include <condition_variable>
#include <mutex>
#include <thread>

#include "engine/container/lifecycle.h"
#include "engine/events/event.h"
#include "engine/scene/component.h"
#include "framework/updates/shared_event.h"

namespace game {

// Offers the engine's callbacks as plain events, for the whole run.
class PersistentFrameObject final : public engine::Component,
                                    public engine::IUpdated,
                                    public engine::ILateUpdated,
                                    public engine::IDisposable {
public:
    RECORD_FROM(engine::Component, PersistentFrameObject)

    ~PersistentFrameObject() override;
    // Destroys its object.
    void Dispose() override;
    // For a run whose time is set: from then on there are only frames, and no thread.
    void StopFastLoop();

    engine::Event<> OnDestroyCalled;
    engine::Event<> OnApplicationQuitCalled;
    engine::Event<> OnFrameUpdate;
    engine::Event<> OnLateFrameUpdate;
    // Raised after each OnFrameUpdate. Also every 10 ms on its own thread, unless the game is paused.
    SharedEvent OnFastUpdate;
    engine::Event<> OnPaused;
    engine::Event<> OnResumed;

private:
    void OnCreated() override;
    void OnUpdate() override;
    void OnLateUpdate() override;
    void OnDestroyed() override;
    void SetPaused(bool isPaused);
    void RunFastLoop();

    std::atomic<bool> _isPaused = false;
    std::mutex _mutex;
    std::condition_variable _wake;
    bool _isFinished = false;  // under _mutex
    std::thread _fastLoop;
};

}  // namespace game
