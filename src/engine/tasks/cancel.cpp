/*
 * Carries a cancellation from a source to the callbacks of its tokens through a shared state, and
 * from linked tokens on to the source.
 */
#include "engine/tasks/cancel.h"

#include "engine/tasks/task.h"

namespace engine {

void CancelToken::ThrowIfCancelled() const {
    if (IsCancelled()) throw TaskCancelled();
}

ListenerId CancelToken::OnCancelled(std::function<void()> callback) const {
    if (!_state) return 0;
    // The id is needed for Remove; the 0 returned otherwise means that nothing was registered.
    if (!_state->IsCancelled) return _state->Cancelled.Add(std::move(callback));
    callback();
    return 0;
}

void CancelToken::Remove(ListenerId id) const {
    if (_state && id) _state->Cancelled.Remove(id);
}

CancelSource::CancelSource(std::initializer_list<CancelToken> linked) : CancelSource() {
    for (const CancelToken& token : linked) {
        // Captures a copy of the token, not this, so the state outlives a source that a callback
        // destroys. If a linked token is cancelled already, this runs at once and the source
        // starts out cancelled.
        _links.emplace_back(token, token.OnCancelled([state = _token] {
            if (std::exchange(state._state->IsCancelled, true)) return;
            state._state->Cancelled.Raise();
        }));
    }
}

CancelSource::~CancelSource() {
    for (auto& [token, id] : _links) token.Remove(id);
}

void CancelSource::Cancel() {
    if (std::exchange(_token._state->IsCancelled, true)) return;
    // A callback may destroy this source.
    CancelToken token = _token;
    token._state->Cancelled.Raise();
}

}  // namespace engine
