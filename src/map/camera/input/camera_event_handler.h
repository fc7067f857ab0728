#pragma once

#include "engine/events/event.h"
#include "engine/input/pointer_event.h"

namespace game {

// Stands on the surface behind the interface. So it only receives pointers that are pressed on the board.
class CameraEventHandler : public engine::Component, public engine::IPointerDownHandler {
public:
    engine::Event<const engine::PointerEvent&> PointerDowned;

    void OnPointerDown(const engine::PointerEvent& event) override { PointerDowned(event); }

    RECORD_FROM(engine::Component, CameraEventHandler)
};

}  // namespace game
