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
    virtual bool DragActive() const = 0;  // it is down

    // These hold for one frame.
    virtual bool DragStarted() const = 0;
    virtual bool DragInProcess() const = 0;  // it drags, and has moved
    virtual bool DragFinished() const = 0;   // it was lifted, after a drag or a tap
    virtual bool IsClick() const = 0;        // it was lifted without having dragged
    virtual bool IsCancelled() const = 0;    // it has finished, but drops nothing: what it dragged goes back

    // Where it last moved or was lifted; a press doesn't change this.
    virtual engine::Vector2 Position() const = 0;
    // Where it is now, while it is down.
    virtual engine::Vector2 RawPosition() const = 0;
    virtual engine::Vector2 PressPosition() const = 0;
    // What it was pressed on, or null.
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

    // What is being dragged is let go in this frame: by lifting, or by a tap of the second finger.
    bool IsDrop() const { return MainPointer().DragFinished() || SecondaryPointer().IsClick(); }
};

}  // namespace game
