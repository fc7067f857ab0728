#pragma once

#include <memory>
#include <vector>

#include "framework/disposables/disposable.h"

namespace game {

class SubscriberList;

// One listener of one event class. Disposing it unsubscribes it; that is harmless twice, and after the router's end.
class EventSubscription : public engine::IDisposable {
public:
    void Dispose() final;

private:
    friend class SubscriberList;
    virtual void Deliver(void* payload) = 0;

    SubscriberList* _list = nullptr;
};

// The listeners of one event class, whatever it carries. It may change while an event is delivered: those who came
// meanwhile wait for the next one, those who left are not called any more.
class SubscriberList {
public:
    SubscriberList() = default;
    SubscriberList(const SubscriberList&) = delete;
    ~SubscriberList() { Clear(); }

    Disposable Add(std::shared_ptr<EventSubscription> subscriber);
    void Remove(EventSubscription& subscriber);
    void Clear();
    // Newest first. A failure ends the delivery and goes to the caller.
    void Deliver(void* payload);

private:
    void DropRemoved();

    std::vector<std::shared_ptr<EventSubscription>> _subscribers;
    int _deliveries = 0;
    bool _hasRemoved = false;
};

}  // namespace game
