#pragma once

#include <vector>

#include "engine/events/event.h"
#include "engine/input/pointer_event.h"
#include "engine/ui/quick_taps.h"
#include "engine/ui/raycast_hit.h"

namespace engine {

class Input;
class Ui;

// Turns the movements of fingers and mouse into pointer events, before anything else in the frame runs.
class Pointers {
public:
    Pointers(Input& input, Ui& ui);
    ~Pointers();
    Pointers(const Pointers&) = delete;
    Pointers& operator=(const Pointers&) = delete;
    static Pointers& Current();

    // How far a press must move to become a drag, see Input::TapReach.
    float DragThreshold = 10;

    // The object that takes keys. A press anywhere else deselects it.
    Object* Selected() const { return _selected.Get(); }
    void Select(Object* object);

    QuickTaps Taps;

    // The player has tapped something that takes no clicks, nor does anything above it in the tree.
    Event<const PointerEvent&> Untaken;

    // Hands a press on to an object behind the one that took it, for example when the press has hidden an overlay, or
    // the overlay takes no drags. The object is told at once how far the press has moved.
    void PassPressOn(const PointerEvent& event, Object& below);

    // Which object a press on this one counts for, or null if it can't become a click.
    static Object* TakerOf(Object& clickable, const PointerEvent& press);

    // Sends an event to one object's working components of a kind, but not to those above it:
    //
    //     Pointers::Send(target, &IPointerClickHandler::OnPointerClick, event);
    template <class Handler, class... Parameters, class... Arguments>
    static void Send(Object& target, void (Handler::*call)(Parameters...), const Arguments&... arguments) {
        ForEachWorking(target, [&](Component& component) {
            if (Handler* handler = ComponentCast<Handler>(&component)) (handler->*call)(arguments...);
        });
    }
    // The nearest object with a working component of a kind, from the given one upwards, or null.
    template <class Handler>
    static Object* HandlerOf(Object* object) {
        for (; object; object = object->Parent()) {
            for (const auto& component : object->Components()) {
                if (component->IsWorking() && ComponentCast<Handler>(component.get())) return object;
            }
        }
        return nullptr;
    }

private:
    // A finger or the mouse. Only the mouse's left button counts.
    struct Pointer {
        PointerEvent Event;
        Shown Pressed;
        Shown Clickable;
        Shown Dragged;
        Vector2 RestsAt;       // where it was while the press could still be a tap
        Vector2 ListAt;        // where the list was when it was pressed
        bool HasSlid = false;  // moved too far for a tap
        std::vector<Ref<Object>> Entered;
    };

    static void ForEachWorking(Object& object, FunctionRef<void(Component&)> visit);

    void Step();
    void StepMouse();
    Pointer& PointerOf(int id);
    void Aim(Pointer& pointer, Vector2 position);
    void Hover(Pointer& pointer, Object* top);
    void Press(Pointer& pointer);
    bool SlidesTooFar(const Pointer& pointer) const;
    void Move(Pointer& pointer);
    void ForgetTapIfListMoves(Pointer& pointer);
    void Release(Pointer& pointer, bool isCancelled);

    Input& _input;
    Ui& _ui;
    std::vector<Pointer> _pointers;
    std::vector<RaycastHit> _hits;
    Ref<Object> _selected;
};

}  // namespace engine
