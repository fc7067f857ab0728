/*
 * Ties a subscription to the life of an object: construction subscribes the callback, and disposal
 * or destruction ends it. Listen returns the same listener as a shared handle.
 */
#pragma once

#include "support/signals/signal.h"

namespace game::support {

// Calls back for a signal until this object is disposed or destroyed.
template <class... Param>
class SignalListener : public engine::IDisposable {
public:
    using Callback = std::function<void(const Param&...)>;

    SignalListener(ISignal<Param...>& signal, Callback callback, int priority = 0)
        : _subscription(signal.Subscribe(std::make_shared<SignalHandler<Param...>>(priority, std::move(callback)))) {}
    ~SignalListener() override { Dispose(); }
    SignalListener(const SignalListener&) = delete;

    void Dispose() final { _subscription->Dispose(); }

private:
    // Signal holds the same object and checks it before each call, so a listener canceled during a
    // raise is skipped later in that raise.
    const std::shared_ptr<Subscription> _subscription;
};

// Dropping the returned handle destroys the listener at once and so ends the subscription.
template <class... Param>
[[nodiscard]] std::shared_ptr<engine::IDisposable> Listen(ISignal<Param...>& signal,
                                                          typename SignalListener<Param...>::Callback callback,
                                                          int priority = 0) {
    return std::make_shared<SignalListener<Param...>>(signal, std::move(callback), priority);
}

}  // namespace game::support
