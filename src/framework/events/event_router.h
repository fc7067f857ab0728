#pragma once

#include <unordered_map>

#include "framework/events/i_event_router.h"

namespace game {

// One for the whole run, bound as IEventRouter and IEventProvider.
class EventRouter final : public IEventRouter {
private:
    void Deliver(const engine::TypeKey& event, void* payload) override;
    SubscriberList& SubscribersOf(const engine::TypeKey& event) override;

    std::unordered_map<const engine::TypeKey*, SubscriberList> _events;
};

}  // namespace game
