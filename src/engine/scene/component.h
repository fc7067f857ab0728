#pragma once

#include "engine/records/describe.h"
#include "engine/scene/ref.h"

namespace engine {

class Object;
class Scene;

// One ability of a scene object. Its calls come in this order: authored values are set, services injected, OnCreated,
// OnEnabled, then whatever the creator calls, OnStarted before the first update, updates.
//
// A component is described like a record (RECORD_FROM(engine::Component, Type, members…) and DEFINE_RECORD), so that
// templates can create it by name and set its members. For calls every frame derive from IUpdated or ILateUpdated too.
class Component : public Tracked {
public:
    RECORD(Component)

    Component() = default;
    Component(const Component&) = delete;
    Component& operator=(const Component&) = delete;

    Object& Owner() const { return *_owner; }

    // Its own switch; the component works while its object is active too.
    bool IsEnabled() const { return _isEnabled; }
    void SetEnabled(bool enabled);
    bool IsWorking() const { return _isWorking; }

protected:
    // Once, inside the call that makes the component, hidden objects included; parents before children.
    virtual void OnCreated() {}
    // Inside each change of IsWorking.
    virtual void OnEnabled() {}
    virtual void OnDisabled() {}
    // Once, before the first update.
    virtual void OnStarted() {}
    // Inside the destroy call; references to the component already read as gone.
    virtual void OnDestroyed() {}
    // On the authored values when a template is read, outside of any object. What it throws is a fault of that file.
    virtual void OnAuthored() {}

private:
    friend class Object;
    friend class Scenes;
    friend class Template;

    void Create();
    // Brings IsWorking in line with the component's and its object's switches.
    void Refresh();
    void Destroy();

    Object* _owner = nullptr;
    bool _isEnabled = true;
    bool _isWorking = false;
    bool _isCreated = false;
    bool _isStarted = false;
};

// Called every frame while the component works, in the order of activation.
class IUpdated {
public:
    virtual void OnUpdate() = 0;

protected:
    ~IUpdated() = default;
};

// Called before the updates, once for every kStep seconds that have passed, whatever the frame rate.
class IFixedUpdated {
public:
    static constexpr float kStep = 0.02f;
    virtual void OnFixedUpdate() = 0;

protected:
    ~IFixedUpdated() = default;
};

// Called every frame after all updates, tweens and animators.
class ILateUpdated {
public:
    virtual void OnLateUpdate() = 0;

protected:
    ~ILateUpdated() = default;
};

}  // namespace engine
