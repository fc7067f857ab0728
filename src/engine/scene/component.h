#pragma once

#include "engine/records/describe.h"
#include "engine/scene/ref.h"

namespace engine {

class Object;
class Scene;

// A component of a scene object. This is the order of its calls: authored values are set, services injected, OnCreated,
// OnEnabled, then anything that the creator calls, OnStarted before the first update, updates.
// A component is described like a record (RECORD_FROM(engine::Component, Type, members…) and DEFINE_RECORD), so that
// templates can create it by name and set its members. For calls in every frame, derive from IUpdated or ILateUpdated,
// too.
class Component : public Tracked {
public:
    RECORD(Component)

    Component() = default;
    Component(const Component&) = delete;
    Component& operator=(const Component&) = delete;

    Object& Owner() const { return *_owner; }

    // The component's own switch. It works only while its object is active, too.
    bool IsEnabled() const { return _isEnabled; }
    void SetEnabled(bool enabled);
    bool IsWorking() const { return _isWorking; }

protected:
    // Called once, inside the call that creates the component, even for hidden objects. Parents come before children.
    virtual void OnCreated() {}
    // Called inside each change of IsWorking.
    virtual void OnEnabled() {}
    virtual void OnDisabled() {}
    // Called once, before the first update.
    virtual void OnStarted() {}
    // Called inside the destroy call. References to the component are already null.
    virtual void OnDestroyed() {}
    // Called with the authored values when a template is read, without an object. An exception counts as an error of
    // that file.
    virtual void OnAuthored() {}

private:
    friend class Object;
    friend class Scenes;
    friend class Template;

    void Create();
    // Updates IsWorking from the switches of the component and its object.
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

// Called before the updates, once for every kStep seconds that have passed, independent of the frame rate.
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
