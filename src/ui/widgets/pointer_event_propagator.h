#pragma once

#include <functional>
#include <vector>

#include "engine/events/event.h"
#include "engine/input/pointer_event.h"
#include "engine/ui/raycast_hit.h"

namespace game {

// A transparent overlay that receives touches first, and passes them on to what lies below.
class PointerEventPropagator : public engine::Component,
                               public engine::IPointerClickHandler,
                               public engine::IBeginDragHandler,
                               public engine::IDragHandler,
                               public engine::IEndDragHandler,
                               public engine::IPointerEnterHandler,
                               public engine::IPointerDownHandler,
                               public engine::IPointerUpHandler {
public:
    // Raised before an event is passed on.
    engine::Event<> InitialEvent;
    // Raised for a press, with the object that it is passed to.
    engine::Event<engine::Object&> ProcessedEvent;

    void Activate() { Owner().SetActive(true); }
    void Deactivate() { Owner().SetActive(false); }
    // Decides which objects get their events. Without a function, all do.
    void SetPassFunction(std::function<bool(engine::Object&)> shouldPass) { _shouldPassFunc = std::move(shouldPass); }

    engine::Object* TakerOf(const engine::PointerEvent& press, engine::Object& owner) override;
    void OnPointerClick(const engine::PointerEvent& event) override;
    void OnBeginDrag(const engine::PointerEvent& event) override;
    void OnDrag(const engine::PointerEvent& event) override;
    void OnEndDrag(const engine::PointerEvent& event) override;
    void OnPointerEnter(const engine::PointerEvent& event) override;
    void OnPointerDown(const engine::PointerEvent& event) override;
    void OnPointerUp(const engine::PointerEvent& event) override;

    RECORD_FROM(engine::Component, PointerEventPropagator, _prioritizeScroll, _opener)

private:
    template <class Handler>
    void OnInteraction(const engine::PointerEvent& event, void (Handler::*call)(const engine::PointerEvent&));
    engine::Object* FindTarget(engine::Vector2 position, bool preferScroll, std::string_view eventName);
    void OnDisabled() override;

    bool _prioritizeScroll = false;  // passes drags to the first scroll view below, even if something lies on that
    // The button that opens what any press here closes. A press on the button must only close it, not open it again.
    engine::Ref<engine::Object> _opener;
    std::function<bool(engine::Object&)> _shouldPassFunc;
    std::vector<engine::RaycastHit> _raycastResults;
    // The objects that a press and a drag began on. They also get the rest of it, even if the finger has moved
    // elsewhere.
    engine::Ref<engine::Object> _pressed, _dragged;
    engine::PointerEvent _dragStart;
};

}  // namespace game
