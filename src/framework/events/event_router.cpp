/*
 * Raising an event only looks up its listeners, while SubscribersOf creates a missing list.
 * References to a list survive rehashing.
 */
#include "framework/events/event_router.h"

namespace game {

void EventRouter::Deliver(const engine::TypeKey& event, void* payload) {
    if (auto found = _events.find(&event); found != _events.end()) found->second.Deliver(payload);
}

SubscriberList& EventRouter::SubscribersOf(const engine::TypeKey& event) { return _events[&event]; }

}  // namespace game
