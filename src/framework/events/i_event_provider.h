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
// A listener may take an entity out of the very list that the payload points into.
template <class T>
struct HeldPayload<const std::shared_ptr<T>&> {
    using Type = const std::shared_ptr<T>;
};
}  // namespace detail

// Raises game events (events/catalogue/). All listeners have run when the call returns, the newest first; when one
// fails, the older ones miss the event and the failure comes out of the call. An event nobody listens to is lost.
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
