#pragma once

#include "engine/input/key.h"
#include "engine/math/vector.h"
#include "engine/scene/object.h"

namespace engine {

// The pointer id of the mouse. Fingers count from 0.
inline constexpr int kMousePointerId = -1;

struct PointerEvent {
    int PointerId = kMousePointerId;
    Vector2 Position;  // screen pixels from the lower left
    Vector2 Delta;     // since the last frame
    Vector2 PressPosition;
    Vector2 Wheel;
    Ref<Object> Top;        // what lies on top under the pointer now, if anything
    Vector3 WorldPosition;  // where that was hit
    bool IsDragging = false;
    bool MayClick = false;     // something has taken the press as the begin of a click
    bool IsCancelled = false;  // it ends here, but was no finger that plays, or was cut short: it drops nothing
};

// A component hears of pointers by deriving from these. An event goes to the top-most object under the pointer, or to
// the nearest one above that handles its kind, and there to every working component that does.
//
// The order is: down; moves; begin of the drag, drags; up, click, end of the drag. An object that is hidden or
// destroyed meanwhile hears no more of that press. A cancelled one never clicks.

class IPointerDownHandler {
public:
    virtual void OnPointerDown(const PointerEvent& event) = 0;

protected:
    ~IPointerDownHandler() = default;
};

// Every movement, however small, of the pointer whose press this object took.
class IPointerMoveHandler {
public:
    virtual void OnPointerMove(const PointerEvent& event) = 0;

protected:
    ~IPointerMoveHandler() = default;
};

// Also when another object, such as a scroll view around this one, takes the press over as a drag.
class IPointerUpHandler {
public:
    virtual void OnPointerUp(const PointerEvent& event) = 0;

protected:
    ~IPointerUpHandler() = default;
};

// A tap on the object, unless something else covers it by then; or a press that slides farther and ends on it.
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

// Only an object that handles this hears of the begin and the end of drags.
class IDragHandler {
public:
    virtual void OnDrag(const PointerEvent& event) = 0;
    // A press has begun that may become its drag, whoever else takes it.
    virtual void OnDragPossible(const PointerEvent&) {}

protected:
    ~IDragHandler() = default;
};

class IEndDragHandler {
public:
    virtual void OnEndDrag(const PointerEvent& event) = 0;

protected:
    ~IEndDragHandler() = default;
};

// Enter and exit reach the object under the pointer and all above it.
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

// The object becomes the selected one (Pointers::Select), or ceases to be.
class ISelectHandler {
public:
    virtual void OnSelect() = 0;
    virtual void OnDeselect() = 0;

protected:
    ~ISelectHandler() = default;
};

}  // namespace engine
