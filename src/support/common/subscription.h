#pragma once

#include <atomic>
#include <functional>
#include <utility>

#include "engine/container/lifecycle.h"

namespace game {

// The handle of a subscription to a signal. Any thread may dispose it or ask it.
class Subscription : public engine::IDisposable {
public:
    bool Canceled() const { return _disposed; }
    void Dispose() override {
        if (!_disposed.exchange(true)) OnDispose();
    }

protected:
    // Once.
    virtual void OnDispose() {}

private:
    std::atomic<bool> _disposed = false;
};

class NotificationSubscription : public Subscription {
public:
    explicit NotificationSubscription(std::function<void()> action) : _action(std::move(action)) {}

    // Also when it is canceled: the notifier asks.
    void NotifySubscriber() const {
        if (_action) _action();
    }

private:
    std::function<void()> _action;
};

}  // namespace game
