#pragma once

#include "engine/math/vector.h"
#include "engine/scene/ref.h"

namespace engine {
class Object;
}

namespace game {

// One finger, or the mouse, on the board. Positions are screen pixels.
class IPointerHandler {
public:
    virtual bool DragActive() const = 0;  // the pointer is down

    // These are true for one frame only.
    virtual bool DragStarted() const = 0;
    virtual bool DragInProcess() const = 0;  // a drag runs, and has moved in this frame
    virtual bool DragFinished() const = 0;   // it was lifted, after a drag or a tap
    virtual bool IsClick() const = 0;        // it was lifted without a drag
    virtual bool IsCancelled() const = 0;    // the drag has ended without a drop: what was dragged must go back

    // Where it last moved or was lifted. A new press doesn't change this.
    virtual engine::Vector2 Position() const = 0;
    // Where the pointer is now, while it is down.
    virtual engine::Vector2 RawPosition() const = 0;
    virtual engine::Vector2 PressPosition() const = 0;
    // The object that it was pressed on, or null.
    virtual engine::Object* Object() const = 0;

protected:
    ~IPointerHandler() = default;
};

// The pointers that the board's systems poll: the first that went down, and a second one.
class IEventHandler {
public:
    virtual ~IEventHandler() = default;
    virtual const IPointerHandler& MainPointer() const = 0;
    virtual const IPointerHandler& SecondaryPointer() const = 0;

    // Whether the dragged entity is dropped in this frame: the finger was lifted, or a second finger has tapped.
    bool IsDrop() const { return MainPointer().DragFinished() || SecondaryPointer().IsClick(); }
};

}  // namespace game
