#include "framework/events/subscriber_list.h"

#include <utility>

namespace game {

void EventSubscription::Dispose() {
    if (_list) _list->Remove(*this);
}

Disposable SubscriberList::Add(std::shared_ptr<EventSubscription> subscriber) {
    subscriber->_list = this;
    _subscribers.push_back(subscriber);
    return subscriber;
}

void SubscriberList::Remove(EventSubscription& subscriber) {
    subscriber._list = nullptr;
    _hasRemoved = true;
    DropRemoved();
}

void SubscriberList::Clear() {
    for (const auto& subscriber : _subscribers) subscriber->_list = nullptr;
    _hasRemoved = true;
    DropRemoved();
}

void SubscriberList::Deliver(void* payload) {
    // Positions hold still until the outermost delivery is over.
    struct Delivery {
        SubscriberList& List;
        ~Delivery() {
            --List._deliveries;
            List.DropRemoved();
        }
    } delivery{*this};
    ++_deliveries;
    for (size_t i = _subscribers.size(); i-- > 0;) {
        EventSubscription& subscriber = *_subscribers[i];
        if (subscriber._list) subscriber.Deliver(payload);
    }
}

void SubscriberList::DropRemoved() {
    if (!_hasRemoved || _deliveries > 0) return;
    _hasRemoved = false;
    // What a listener captured may unsubscribe others as it ends, so it ends only when the list is whole again.
    std::vector<std::shared_ptr<EventSubscription>> removed;
    for (auto& subscriber : _subscribers) {
        if (!subscriber->_list) removed.push_back(std::move(subscriber));
    }
    std::erase(_subscribers, nullptr);
}

}  // namespace game
