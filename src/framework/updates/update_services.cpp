/*
 * Ties update services to the events of a PersistentFrameObject: Begin adds a listener that calls
 * Update, and End removes it. The constructors begin at once and the destructors end, because the
 * listener holds a pointer to the service. _frames is tested before an event is touched, as the
 * events live in the frame object.
 */
#include "framework/updates/update_services.h"

#include "engine/loop/frame_loop.h"
#include "framework/updates/persistent_frame_object.h"

namespace game {

FrameUpdateService::FrameUpdateService(PersistentFrameObject& frames, engine::Event<>& event)
    : _frames(frames), _event(event) {
    Begin();
}

FrameUpdateService::~FrameUpdateService() { End(); }

void FrameUpdateService::Begin() {
    // A second listener would run Update twice for each event.
    if (IsRunning() || !_frames) return;
    UpdateService::Begin();
    _listener = _event.Add([this] { Update(engine::FrameLoop::Current().Clock().Delta); });
}

void FrameUpdateService::End() {
    UpdateService::End();
    if (_frames) _event.Remove(_listener);
}

GeneralUpdateService::GeneralUpdateService(PersistentFrameObject& frames)
    : FrameUpdateService(frames, frames.OnFrameUpdate) {}

LateUpdateService::LateUpdateService(PersistentFrameObject& frames)
    : FrameUpdateService(frames, frames.OnLateFrameUpdate) {}

FastUpdateService::FastUpdateService(PersistentFrameObject& frames) : _frames(frames) { Begin(); }

FastUpdateService::~FastUpdateService() { End(); }

void FastUpdateService::Begin() {
    if (IsRunning() || !_frames) return;
    UpdateService::Begin();
    _listener = _frames->OnFastUpdate.Add([this] { Update(0.01f); });
}

// Doesn't take _mutex: a raise locks the event and then _mutex, and the opposite order could
// deadlock.
void FastUpdateService::End() {
    UpdateService::End();
    if (_frames) _frames->OnFastUpdate.Remove(_listener);
}

void FastUpdateService::AddToUpdateQueue(IUpdatable& updatable) {
    // The mutex is recursive because a DoUpdate, which runs under it, may add or remove
    // updatables.
    std::scoped_lock lock(_mutex);
    UpdateService::AddToUpdateQueue(updatable);
}

void FastUpdateService::RemoveFromUpdateQueue(IUpdatable& updatable) {
    std::scoped_lock lock(_mutex);
    UpdateService::RemoveFromUpdateQueue(updatable);
}

void FastUpdateService::Update(float delta) {
    std::scoped_lock lock(_mutex);
    UpdateService::Update(delta);
}

}  // namespace game
