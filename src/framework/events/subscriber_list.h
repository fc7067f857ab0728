#pragma once

#include <memory>
#include <vector>

#include "framework/disposables/disposable.h"

namespace game {

class SubscriberList;

// One listener of one event class. Dispose unsubscribes it. It may be called twice, and after the router is gone.
class EventSubscription : public engine::IDisposable {
public:
    void Dispose() final;

private:
    friend class SubscriberList;
    virtual void Deliver(void* payload) = 0;

    SubscriberList* _list = nullptr;
};

// The listeners of one event class. The list may change while an event is delivered: new listeners get only the next
// event, removed ones aren't called any more.
class SubscriberList {
public:
    SubscriberList() = default;
    SubscriberList(const SubscriberList&) = delete;
    ~SubscriberList() { Clear(); }

    Disposable Add(std::shared_ptr<EventSubscription> subscriber);
    void Remove(EventSubscription& subscriber);
    void Clear();
    // Calls the newest listener first. An exception ends the delivery and goes to the caller.
    void Deliver(void* payload);

private:
    void DropRemoved();

    std::vector<std::shared_ptr<EventSubscription>> _subscribers;
    int _deliveries = 0;
    bool _hasRemoved = false;
};

}  // namespace game
