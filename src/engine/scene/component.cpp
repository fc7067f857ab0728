/*
 * Moves a component through creation, working and destruction. Each step changes the flags before
 * it calls the component's own code, so a nested call sees the new state and does not repeat the
 * step. Refresh does nothing until Create has run.
 */
#include "engine/scene/component.h"

#include "engine/loop/frame_loop.h"
#include "engine/records/define.h"
#include "engine/scene/object.h"
#include "engine/scene/scenes.h"

DEFINE_RECORD(engine::Component)

namespace engine {

void Component::SetEnabled(bool enabled) {
    _isEnabled = enabled;
    Refresh();
}

void Component::Create() {
    if (_isCreated || !IsAlive()) return;
    _isCreated = true;
    Guarded(_owner->Name, [this] { OnCreated(); });
}

void Component::Refresh() {
    bool works = _isCreated && IsAlive() && _isEnabled && _owner->IsActive();
    if (works == _isWorking) return;
    _isWorking = works;
    _owner->TreeChanged();
    if (works) {
        Scenes::Current().BeginCalls(*this);
        Guarded(_owner->Name, [this] { OnEnabled(); });
    } else {
        Scenes::Current().EndCalls(*this);
        Guarded(_owner->Name, [this] { OnDisabled(); });
    }
}

void Component::Destroy() {
    if (_isWorking) {
        _isWorking = false;
        Scenes::Current().EndCalls(*this);
        Guarded(_owner->Name, [this] { OnDisabled(); });
    }
    // OnDisabled comes before this, and a component that was never created gets no OnDestroyed.
    if (_isCreated) Guarded(_owner->Name, [this] { OnDestroyed(); });
}

}  // namespace engine
