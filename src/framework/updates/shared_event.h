#pragma once

#include <functional>
#include <mutex>
#include <utility>

#include "engine/events/event.h"

namespace game {

// An event that several threads may raise and change. Only one raise runs at a time. Once Remove has returned, the
// listener isn't running on another thread either.
class SharedEvent {
public:
    engine::ListenerId Add(std::function<void()> listener) {
        std::scoped_lock lock(_mutex);
        return _event.Add(std::move(listener));
    }
    bool Remove(engine::ListenerId id) {
        std::scoped_lock lock(_mutex);
        return _event.Remove(id);
    }
    void Raise() {
        std::scoped_lock lock(_mutex);
        _event.Raise();
    }

private:
    std::recursive_mutex _mutex;
    engine::Event<> _event;
};

}  // namespace game
