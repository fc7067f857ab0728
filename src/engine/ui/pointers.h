#pragma once

#include <vector>

#include "engine/events/event.h"
#include "engine/input/pointer_event.h"
#include "engine/ui/quick_taps.h"
#include "engine/ui/raycast_hit.h"

namespace engine {

class Input;
class Ui;

// Turns the frame's fingers and mouse into pointer events, before anything else of the frame runs.
class Pointers {
public:
    Pointers(Input& input, Ui& ui);
    ~Pointers();
    Pointers(const Pointers&) = delete;
    Pointers& operator=(const Pointers&) = delete;
    static Pointers& Current();

    // What a press must move to become a drag: Input::TapReach.
    float DragThreshold = 10;

    // The object that takes keys. A press elsewhere ends the selection.
    Object* Selected() const { return _selected.Get(); }
    void Select(Object* object);

    QuickTaps Taps;

    // A tap on something that neither it nor anything above it has a use for.
    Event<const PointerEvent&> Untaken;

    // For an overlay that a press has just hidden, or that takes no drags: what lies below it takes the press over, and
    // hears at once how far it has moved.
    void PassPressOn(const PointerEvent& event, Object& below);

    // Which object a press on this one counts for, or null if it can't become a click.
    static Object* TakerOf(Object& clickable, const PointerEvent& press);

    // Hands an event to one object's working components of a kind, without going upwards:
    //     Pointers::Send(target, &IPointerClickHandler::OnPointerClick, event);
    template <class Handler, class... Parameters, class... Arguments>
    static void Send(Object& target, void (Handler::*call)(Parameters...), const Arguments&... arguments) {
        ForEachWorking(target, [&](Component& component) {
            if (Handler* handler = ComponentCast<Handler>(&component)) (handler->*call)(arguments...);
        });
    }
    // The object, or the nearest one above it, with a working component of a kind; null when there is none.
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
    // One finger, or the mouse: its left button plays, the others are for nobody.
    struct Pointer {
        PointerEvent Event;
        Shown Pressed;
        Shown Clickable;
        Shown Dragged;
        bool HasSlid = false;  // too far for a tap
        std::vector<Ref<Object>> Entered;
    };

    static void ForEachWorking(Object& object, FunctionRef<void(Component&)> visit);

    void Step();
    void StepMouse();
    Pointer& PointerOf(int id);
    void Aim(Pointer& pointer, Vector2 position);
    void Hover(Pointer& pointer, Object* top);
    void Press(Pointer& pointer);
    void Move(Pointer& pointer);
    void Release(Pointer& pointer, bool isCancelled);

    Input& _input;
    Ui& _ui;
    std::vector<Pointer> _pointers;
    std::vector<RaycastHit> _hits;
    Ref<Object> _selected;
};

}  // namespace engine
