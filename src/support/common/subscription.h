#pragma once

#include <atomic>
#include <functional>
#include <utility>

#include "engine/container/lifecycle.h"

namespace game {

// The handle of a subscription to a signal. Any thread may use it.
class Subscription : public engine::IDisposable {
public:
    bool Canceled() const { return _disposed; }
    void Dispose() override {
        if (!_disposed.exchange(true)) OnDispose();
    }

protected:
    // Called once.
    virtual void OnDispose() {}

private:
    std::atomic<bool> _disposed = false;
};

class NotificationSubscription : public Subscription {
public:
    explicit NotificationSubscription(std::function<void()> action) : _action(std::move(action)) {}

    // Called even after it was canceled, so the notifier must check that.
    void NotifySubscriber() const {
        if (_action) _action();
    }

private:
    std::function<void()> _action;
};

}  // namespace game
