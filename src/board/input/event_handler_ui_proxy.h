#pragma once

#include <vector>

#include "engine/input/pointer_event.h"
#include "engine/scene/component.h"

namespace game {

class EventHandler;

// For a control in the world that takes touches itself: passes drags that begin on it to the board.
class EventHandlerUIProxy final : public engine::Component,
                                  public engine::IPointerDownHandler,
                                  public engine::IPointerMoveHandler,
                                  public engine::IPointerUpHandler {
public:
    RECORD_FROM(engine::Component, EventHandlerUIProxy)

    void Construct(EventHandler& handler) { Init(handler); }
    // Call this for a copy that was created without an injector.
    void Init(EventHandler& handler);

    void OnPointerDown(const engine::PointerEvent& event) override;
    void OnPointerMove(const engine::PointerEvent& event) override;
    void OnPointerUp(const engine::PointerEvent& event) override;

private:
    void OnDisabled() override;

    engine::Ref<EventHandler> _handler;
    std::vector<engine::PointerEvent> _pressed;  // the last event of each pointer that is down on this object
};

}  // namespace game
