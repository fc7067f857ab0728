#pragma once

#include <functional>
#include <mutex>
#include <utility>

#include "engine/events/event.h"

namespace game {

// An event that several threads raise and change. One raise runs at a time, and a listener that was removed is not
// running on another thread any more.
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
