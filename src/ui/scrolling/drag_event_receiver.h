#pragma once

#include "engine/binding/bound.h"
#include "engine/events/event.h"
#include "engine/input/pointer_event.h"

namespace game {

// Tells when a drag of its object begins and ends. It stands beside the component that is dragged: a scroll view.
class DragEventReceiver : public engine::Component, public engine::IBeginDragHandler, public engine::IEndDragHandler {
public:
    engine::Event<> DragEvent;

    void OnBeginDrag(const engine::PointerEvent&) override { DragEvent(); }
    void OnEndDrag(const engine::PointerEvent&) override { DragEvent(); }

    BOUND(DragEvent)
    RECORD_FROM(engine::Component, DragEventReceiver)
};

}  // namespace game
