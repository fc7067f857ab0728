/*
 * Passes the pointer events that this overlay receives to an object beneath it. The event methods
 * share OnInteraction, which finds a target with a raycast, or uses the object remembered in
 * _pressed or _dragged for the rest of a press or drag. A press and a drag's start set these
 * references, the release and the drag's end clear them, and OnDisabled closes a drag that is
 * still open. TakerOf uses the same raycast to tell who would take a press.
 */
#include "ui/widgets/pointer_event_propagator.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "engine/ui/pointers.h"
#include "engine/ui/ui.h"
#include "engine/ui/widgets/scroll_view.h"

DEFINE_COMPONENT(game::PointerEventPropagator)

namespace game {

using namespace engine;

// Handler tells at compile time which event this is, and call is the method to invoke on the
// target.
template <class Handler>
void PointerEventPropagator::OnInteraction(const PointerEvent& event, void (Handler::*call)(const PointerEvent&)) {
    constexpr bool isClick = std::is_same_v<Handler, IPointerClickHandler>;
    constexpr bool beginsDrag = std::is_same_v<Handler, IBeginDragHandler>;
    constexpr bool endsDrag = std::is_same_v<Handler, IEndDragHandler>;
    constexpr bool isDown = std::is_same_v<Handler, IPointerDownHandler>;
    constexpr bool isUp = std::is_same_v<Handler, IPointerUpHandler>;
    constexpr bool isPress = isClick || beginsDrag || isDown;

    // After a scroll view was dragged, lifting the finger must not click what lies there. This
    // works only while _dragged is set, so before the drag's end is passed on.
    if (isClick && _dragged && _dragged->Get<ScrollView>()) return;
    // A quick tap that was meant for something else must not close anything.
    if (!isDown || event.MayClick) InitialEvent();
    if (isUp || endsDrag || std::is_same_v<Handler, IDragHandler>) {
        // A release clears _pressed and a drag's end clears _dragged, while a drag step leaves
        // _dragged in place. The reference is cleared before the event is sent, so if the receiver
        // hides this overlay, OnDisabled doesn't end the same drag again. If nothing is held, the
        // event is dropped.
        Ref<Object>& held = isUp ? _pressed : _dragged;
        Ref<Object> target = isUp || endsDrag ? std::exchange(held, nullptr) : held;
        if (target) Pointers::Send(*target, call, event);
        return;
    }

    Ref<Object> target = FindTarget(event.Position, beginsDrag && _prioritizeScroll, kTypeKey<Handler>.Name());
    if (!target) return;
    if (beginsDrag) {
        _dragged = target;
        // Kept for OnDisabled, which has no event of its own to send with the drag's end.
        _dragStart = event;
    }
    if (isPress) ProcessedEvent(*target);
    // A listener of ProcessedEvent may have destroyed or hidden the target.
    if (!target || !target->IsActive()) return;
    // If a listener has hidden this object, it won't receive the rest of the press, so the press is passed on as a
    // whole.
    if (isDown && !Owner().IsActive()) {
        // IsBelow covers a press that hit a child of the opener, such as its label.
        const bool wouldReopen = _opener && (target == _opener || target->IsBelow(*_opener));
        if (!wouldReopen) Pointers::Current().PassPressOn(event, *target);
        return;
    }
    if (_shouldPassFunc && !_shouldPassFunc(*target)) return;
    // Set only after the checks above, so an object that was refused the press isn't remembered
    // for the release.
    if (isDown) _pressed = target;
    Pointers::Send(*target, call, event);
}

// An object that is hidden during a drag isn't told when the drag ends. The scroll view below must not wait for that.
void PointerEventPropagator::OnDisabled() {
    _pressed = nullptr;
    if (Ref<Object> dragged = std::exchange(_dragged, nullptr))
        Pointers::Send(*dragged, &IEndDragHandler::OnEndDrag, _dragStart);
}

// The first hit must be this overlay, and there must be another below it; otherwise an error is
// logged and the result is null. With the hits overlay, button and scroll view, the result is the
// button, or the scroll view if preferScroll is set. If no hit has a ScrollView, preferScroll
// changes nothing.
Object* PointerEventPropagator::FindTarget(Vector2 position, bool preferScroll, std::string_view eventName) {
    Ui::Current().Raycast(position, _raycastResults);
    if (_raycastResults.size() < 2) {
        LogError(Format("No raycast targets to propagate event {0}", eventName));
        return nullptr;
    }
    if (_raycastResults[0].Target != &Owner()) {
        LogError("Propagator is not first raycast target! Instead it's " + _raycastResults[0].Target->Name);
        return nullptr;
    }
    for (size_t i = 1; preferScroll && i < _raycastResults.size(); ++i) {
        if (_raycastResults[i].Target->Get<ScrollView>()) return _raycastResults[i].Target.Get();
    }
    return _raycastResults[1].Target.Get();
}

// A press here counts for what lies below.
Object* PointerEventPropagator::TakerOf(const PointerEvent& press, Object& owner) {
    // The hit may be only a part of a control, so the question goes to the click handler that
    // HandlerOf finds for it. Without one, the interface's default answers for this overlay.
    Object* below = Pointers::HandlerOf<IPointerClickHandler>(FindTarget(press.Position, false, "TakerOf"));
    return below ? Pointers::TakerOf(*below, press) : IPointerClickHandler::TakerOf(press, owner);
}

void PointerEventPropagator::OnPointerClick(const PointerEvent& event) {
    OnInteraction(event, &IPointerClickHandler::OnPointerClick);
}
void PointerEventPropagator::OnBeginDrag(const PointerEvent& event) {
    OnInteraction(event, &IBeginDragHandler::OnBeginDrag);
}
void PointerEventPropagator::OnDrag(const PointerEvent& event) { OnInteraction(event, &IDragHandler::OnDrag); }
void PointerEventPropagator::OnEndDrag(const PointerEvent& event) { OnInteraction(event, &IEndDragHandler::OnEndDrag); }
void PointerEventPropagator::OnPointerEnter(const PointerEvent& event) {
    OnInteraction(event, &IPointerEnterHandler::OnPointerEnter);
}
void PointerEventPropagator::OnPointerDown(const PointerEvent& event) {
    OnInteraction(event, &IPointerDownHandler::OnPointerDown);
}
void PointerEventPropagator::OnPointerUp(const PointerEvent& event) {
    OnInteraction(event, &IPointerUpHandler::OnPointerUp);
}

}  // namespace game
