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
    // Removed listeners keep their places in the list until the outermost delivery has ended.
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
    // Destroying a listener's captured objects may unsubscribe other listeners. So it happens last, when the list is
    // consistent again.
    std::vector<std::shared_ptr<EventSubscription>> removed;
    for (auto& subscriber : _subscribers) {
        if (!subscriber->_list) removed.push_back(std::move(subscriber));
    }
    std::erase(_subscribers, nullptr);
}

}  // namespace game
