#pragma once

#include <memory>
#include <type_traits>

#include "engine/container/type_key.h"

namespace game {

namespace detail {
template <class Payload>
struct HeldPayload {
    using Type = Payload;
};
// Copied, since a listener may remove the entity from the list that the payload refers to.
template <class T>
struct HeldPayload<const std::shared_ptr<T>&> {
    using Type = const std::shared_ptr<T>;
};
}  // namespace detail

// Raises game events (events/catalogue/). The call runs all listeners, the newest first. If one throws, the older ones
// miss the event, and the caller gets the exception. An event without listeners is lost.
//
//     _events.Trigger<MoveEvent>(moved);
class IEventProvider {
public:
    virtual ~IEventProvider() = default;

    template <class Event>
    requires std::is_void_v<typename Event::Payload>
    void Trigger() {
        Deliver(engine::kTypeKey<Event>, nullptr);
    }

    template <class Event>
    void Trigger(typename Event::Payload payload) {
        typename detail::HeldPayload<typename Event::Payload>::Type held = payload;
        Deliver(engine::kTypeKey<Event>, const_cast<void*>(static_cast<const void*>(std::addressof(held))));
    }

private:
    virtual void Deliver(const engine::TypeKey& event, void* payload) = 0;
};

}  // namespace game
