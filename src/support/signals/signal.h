#pragma once

#include <algorithm>
#include <functional>
#include <memory>
#include <mutex>
#include <vector>

#include "framework/utils/class_name.h"
#include "support/common/i_logger.h"
#include "support/common/subscription.h"

// Signal<> has no parameter, Signal<TParam> has one.
namespace game::support {

template <class... Param>
class ISignalHandler {
public:
    virtual ~ISignalHandler() = default;
    // The lower runs first.
    virtual int Priority() const = 0;
    virtual void Invoke(const Param&... param) = 0;
};

template <class... Param>
class SignalHandler final : public ISignalHandler<Param...> {
public:
    SignalHandler(int priority, std::function<void(const Param&...)> action)
        : _priority(priority), _action(std::move(action)) {}

    int Priority() const override { return _priority; }
    void Invoke(const Param&... param) override {
        if (_action) _action(param...);
    }

private:
    const int _priority;
    const std::function<void(const Param&...)> _action;
};

class SignalSubscription final : public Subscription {};

template <class... Param>
class ISignal {
public:
    using Handler = ISignalHandler<Param...>;

    virtual ~ISignal() = default;
    virtual std::shared_ptr<Subscription> Subscribe(std::shared_ptr<Handler> handler) = 0;
    virtual void Raise(const Param&... param) = 0;
};

// Calls its handlers inside Raise. Any thread may use it, but only one at a time. A handler may do anything with it
// except destroy it. Exceptions of handlers are logged and never reach the caller of Raise.
template <class... Param>
class Signal : public virtual ISignal<Param...>, public engine::IDisposable {
public:
    using Handler = ISignalHandler<Param...>;

    explicit Signal(ILogger* logger = nullptr) : _logger(logger) {}

    std::string LogTag() const { return ShortClassName(typeid(*this)); }

    std::shared_ptr<Subscription> Subscribe(std::shared_ptr<Handler> handler) override {
        std::lock_guard lock(_mutex);
        auto subscription = std::make_shared<SignalSubscription>();
        _subscriptions.push_back({subscription, std::move(handler)});
        std::ranges::stable_sort(_subscriptions, {}, [](const Entry& entry) { return entry.Receiver->Priority(); });
        return subscription;
    }

    void Raise(const Param&... param) override {
        if (CallHandlers(param...) == 0 && _logger) _logger->Debug(LogTag(), "Signal without subscribers");
    }

    // Drops all subscriptions, once. It takes new ones afterwards.
    void Dispose() final {
        std::lock_guard lock(_mutex);
        if (!std::exchange(_disposed, true)) OnDispose();
    }

protected:
    virtual void OnDispose() { _subscriptions.clear(); }

private:
    struct Entry {
        std::shared_ptr<Subscription> Handle;
        std::shared_ptr<Handler> Receiver;
    };

    int CallHandlers(const Param&... param) {
        std::lock_guard lock(_mutex);
        // Reuses the memory of an earlier raise. A nested raise gets a list of its own.
        std::vector<Entry> snapshot = std::move(_spareList);
        snapshot = _subscriptions;
        const bool wasDisposed = _disposed;
        int called = 0;
        for (const Entry& entry : snapshot) {
            if (_disposed != wasDisposed) break;
            if (entry.Handle->Canceled()) continue;
            ++called;
            try {
                entry.Receiver->Invoke(param...);
            } catch (...) {
                if (_logger) _logger->LogException(std::current_exception());
            }
        }
        std::erase_if(_subscriptions, [](const Entry& entry) { return entry.Handle->Canceled(); });
        snapshot.clear();
        _spareList = std::move(snapshot);
        return called;
    }

    std::recursive_mutex _mutex;
    std::vector<Entry> _subscriptions;  // by priority
    std::vector<Entry> _spareList;
    ILogger* const _logger;
    bool _disposed = false;
};

}  // namespace game::support
