#pragma once

#include <functional>
#include <memory>
#include <type_traits>
#include <utility>
#include <vector>

#include "framework/events/subscriber_list.h"

namespace game {

namespace detail {

template <class Payload, class Callback>
decltype(auto) CallWithPayload(Callback& callback, [[maybe_unused]] void* payload) {
    if constexpr (std::is_void_v<Payload>) {
        return callback();
    } else if constexpr (std::is_invocable_v<Callback&>) {
        return callback();
    } else {
        return callback(*static_cast<std::remove_reference_t<Payload>*>(payload));
    }
}

template <class Payload, class Callback>
class Listener final : public EventSubscription {
public:
    Listener(Callback callback, std::vector<std::function<bool(void*)>> filters)
        : _callback(std::move(callback)), _filters(std::move(filters)) {}

private:
    void Deliver(void* payload) override {
        for (const auto& filter : _filters) {
            if (!filter(payload)) return;
        }
        static_cast<void>(CallWithPayload<Payload>(_callback, payload));
    }

    Callback _callback;
    std::vector<std::function<bool(void*)>> _filters;
};

}  // namespace detail

// Reaches the listeners of one event class. Comes from IEventRouter::Get. Callbacks take the payload or nothing.
template <class Payload>
class [[nodiscard]] EventChannel {
public:
    explicit EventChannel(SubscriberList& subscribers) : _subscribers(subscribers) {}

    // The same channel for a listener that wants only the events that the predicate accepts.
    template <class Predicate>
    requires(!std::is_void_v<Payload>)
    EventChannel Filter(Predicate predicate) const {
        EventChannel narrowed = *this;
        narrowed._filters.push_back([predicate = std::move(predicate)](void* payload) {
            return detail::CallWithPayload<Payload>(predicate, payload);
        });
        return narrowed;
    }

    template <class Callback>
    Disposable Subscribe(Callback callback) const {
        return _subscribers.Add(
            std::shared_ptr<EventSubscription>(new detail::Listener<Payload, Callback>(std::move(callback), _filters)));
    }

    // Raises an event of the class Other for each event of this channel, with the value that the getter returns at that
    // moment.
    template <class Other, class Provider, class Getter>
    Disposable Trigger(Provider& provider, Getter getter) const {
        return Subscribe([&provider, getter = std::move(getter)] { provider.template Trigger<Other>(getter()); });
    }

    void UnsubscribeAll() const { _subscribers.Clear(); }

private:
    SubscriberList& _subscribers;
    std::vector<std::function<bool(void*)>> _filters;
};

}  // namespace game
