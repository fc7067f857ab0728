#pragma once

#include <functional>
#include <initializer_list>
#include <memory>

#include "engine/events/event.h"

namespace engine {

// Tells running work that its result is no longer wanted. An empty token is never cancelled.
class CancelToken {
public:
    CancelToken() = default;
    bool IsCancelled() const { return _state && _state->IsCancelled; }
    bool CanBeCancelled() const { return _state != nullptr; }
    void ThrowIfCancelled() const;
    // The callback runs when the token is cancelled, inside the cancelling call. If it is cancelled already, it runs at
    // once.
    ListenerId OnCancelled(std::function<void()> callback) const;
    void Remove(ListenerId id) const;

private:
    friend class CancelSource;
    struct State {
        bool IsCancelled = false;
        Event<> Cancelled;
    };
    explicit CancelToken(std::shared_ptr<State> state) : _state(std::move(state)) {}
    std::shared_ptr<State> _state;
};

class CancelSource {
public:
    CancelSource() : _token(std::make_shared<CancelToken::State>()) {}
    // Cancelled as soon as one of the given tokens is.
    explicit CancelSource(std::initializer_list<CancelToken> linked);
    ~CancelSource();
    CancelSource(const CancelSource&) = delete;
    CancelSource& operator=(const CancelSource&) = delete;

    const CancelToken& Token() const { return _token; }
    bool IsCancelled() const { return _token.IsCancelled(); }
    void Cancel();

private:
    CancelToken _token;
    std::vector<std::pair<CancelToken, ListenerId>> _links;
};

}  // namespace engine
