#include "board/input/event_handler_ui_proxy.h"

#include <algorithm>
#include <utility>

#include "board/input/event_handler.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::EventHandlerUIProxy)

namespace game {

using namespace engine;

void EventHandlerUIProxy::Init(EventHandler& handler) { _handler = handler; }

void EventHandlerUIProxy::OnPointerDown(const PointerEvent& event) {
    if (!_handler) return;
    _pressed.push_back(event);
    _handler->OnPointerDown(event);
}

void EventHandlerUIProxy::OnPointerMove(const PointerEvent& event) {
    auto pressed = std::ranges::find(_pressed, event.PointerId, &PointerEvent::PointerId);
    if (pressed != _pressed.end()) *pressed = event;
    if (_handler) _handler->OnPointerMove(event);
}

void EventHandlerUIProxy::OnPointerUp(const PointerEvent& event) {
    std::erase_if(_pressed, [&](const PointerEvent& pressed) { return pressed.PointerId == event.PointerId; });
    if (_handler) _handler->OnPointerUp(event);
}

// This object won't be told of the release, and the board would wait for it for ever.
void EventHandlerUIProxy::OnDisabled() {
    for (PointerEvent& event : std::exchange(_pressed, {})) {
        event.IsCancelled = true;
        OnPointerUp(event);
    }
}

}  // namespace game
