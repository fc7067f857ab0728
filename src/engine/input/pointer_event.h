#pragma once

#include "engine/input/key.h"
#include "engine/math/vector.h"
#include "engine/scene/object.h"

namespace engine {

// The pointer id of the mouse. Those of fingers are 0 and up.
inline constexpr int kMousePointerId = -1;

struct PointerEvent {
    int PointerId = kMousePointerId;
    Vector2 Position;  // screen pixels from the lower left
    Vector2 Delta;     // since the previous frame
    Vector2 PressPosition;
    double PressedAt = 0;  // unscaled time
    Vector2 Wheel;
    Ref<Object> Top;        // the top-most object under the pointer now, if any
    Vector3 WorldPosition;  // the point where the pointer hits it
    bool IsDragging = false;
    bool MayClick = false;     // whether the press may become a click on something
    bool IsCancelled = false;  // the press ends here without any effect: what it drags goes back. See Input
};

// A component receives pointer events by deriving from these. An event goes to the top-most object under the pointer
// that handles its kind, or else to the nearest one above it in the tree, and there to all working components that
// handle it.
//
// The order is: down; moves; begin of the drag, drags; up, click, end of the drag. An object that is hidden or
// destroyed meanwhile gets no more events of that press. A cancelled press never clicks.

class IPointerDownHandler {
public:
    virtual void OnPointerDown(const PointerEvent& event) = 0;

protected:
    ~IPointerDownHandler() = default;
};

// Called for each movement, however small, of the pointer that has pressed this object.
class IPointerMoveHandler {
public:
    virtual void OnPointerMove(const PointerEvent& event) = 0;

protected:
    ~IPointerMoveHandler() = default;
};

// Also called when another object, such as a scroll view around this one, takes the press over as a drag.
class IPointerUpHandler {
public:
    virtual void OnPointerUp(const PointerEvent& event) = 0;

protected:
    ~IPointerUpHandler() = default;
};

// A tap on the object, unless something else covers it by then, or the list in which it lies has moved; or a press that
// slides farther and ends on it.
class IPointerClickHandler {
public:
    // Called when the object is pressed: which object the press counts for, or null if it can't become a click.
    virtual Object* TakerOf(const PointerEvent& press, Object& owner);
    virtual void OnPointerClick(const PointerEvent& event) = 0;

protected:
    ~IPointerClickHandler() = default;
};

class IBeginDragHandler {
public:
    virtual void OnBeginDrag(const PointerEvent& event) = 0;

protected:
    ~IBeginDragHandler() = default;
};

// Only an object that handles this gets the begin and the end of drags.
class IDragHandler {
public:
    virtual void OnDrag(const PointerEvent& event) = 0;

protected:
    ~IDragHandler() = default;
};

// Whoever handles drags by moving its content, as a list does. What the player taps lies on that.
class IScrollHandler {
public:
    // A press that may become a drag stops the content. Returns whether that was still moving: then the press was for
    // this, and not for what happens to pass below the finger.
    virtual bool Stop() = 0;
    // Where the content is now, in its canvas's units.
    virtual Vector2 Place() const = 0;

protected:
    ~IScrollHandler() = default;
};

class IEndDragHandler {
public:
    virtual void OnEndDrag(const PointerEvent& event) = 0;

protected:
    ~IEndDragHandler() = default;
};

// Enter and exit are sent to the object under the pointer and to all above it in the tree.
class IPointerEnterHandler {
public:
    virtual void OnPointerEnter(const PointerEvent& event) = 0;

protected:
    ~IPointerEnterHandler() = default;
};

class IPointerExitHandler {
public:
    virtual void OnPointerExit(const PointerEvent& event) = 0;

protected:
    ~IPointerExitHandler() = default;
};

class IWheelHandler {
public:
    virtual void OnWheel(const PointerEvent& event) = 0;

protected:
    ~IWheelHandler() = default;
};

// Called when the object becomes the selected one (Pointers::Select), or ceases to be.
class ISelectHandler {
public:
    virtual void OnSelect() = 0;
    virtual void OnDeselect() = 0;

protected:
    ~ISelectHandler() = default;
};

}  // namespace engine
