#pragma once

#include <mutex>

#include "engine/events/event.h"
#include "engine/scene/ref.h"
#include "framework/updates/update_service.h"

namespace game {

class PersistentFrameObject;

// Runs at an event of the frame object, with the frame's delta.
class FrameUpdateService : public UpdateService {
public:
    ~FrameUpdateService() override;
    void Begin() final;
    void End() final;

protected:
    FrameUpdateService(PersistentFrameObject& frames, engine::Event<>& event);

private:
    engine::Ref<PersistentFrameObject> _frames;
    engine::Event<>& _event;
    engine::ListenerId _listener = 0;
};

// Runs once a frame. All updatables of the game are registered here.
class GeneralUpdateService final : public FrameUpdateService {
public:
    explicit GeneralUpdateService(PersistentFrameObject& frames);
};

// Runs once a frame, after all updates, tweens and animators.
class LateUpdateService final : public FrameUpdateService {
public:
    explicit LateUpdateService(PersistentFrameObject& frames);
};

// Runs on two threads, but only one pass at a time, with a delta of 0.01. Remove an updatable before its destructor
// begins.
class FastUpdateService final : public UpdateService {
public:
    explicit FastUpdateService(PersistentFrameObject& frames);
    ~FastUpdateService() override;

    void Begin() override;
    void End() override;
    void AddToUpdateQueue(IUpdatable& updatable) override;
    void RemoveFromUpdateQueue(IUpdatable& updatable) override;
    void Update(float delta) override;

private:
    engine::Ref<PersistentFrameObject> _frames;
    engine::ListenerId _listener = 0;
    std::recursive_mutex _mutex;
};

// Runs only when its Update is called.
class SimulationUpdateService final : public UpdateService {};

}  // namespace game
