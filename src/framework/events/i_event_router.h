#pragma once

#include "framework/disposables/disposable_collection.h"
#include "framework/events/event_channel.h"
#include "framework/events/i_event_provider.h"

namespace game {

// Listens to game events, and raises them too.
//
//     events.Get<MoveEvent>().Subscribe([this](const Entities& moved) { … }).AddTo(_subscriptions);
class IEventRouter : public IEventProvider {
public:
    template <class Event>
    EventChannel<typename Event::Payload> Get() {
        return EventChannel<typename Event::Payload>(SubscribersOf(engine::kTypeKey<Event>));
    }

private:
    virtual SubscriberList& SubscribersOf(const engine::TypeKey& event) = 0;
};

}  // namespace game
