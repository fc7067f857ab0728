#pragma once

#include <functional>

#include "engine/events/event.h"

namespace game {

// Calls back after each change of the language, from Start until Stop or until the watcher is destroyed.
class LocaleWatcher {
public:
    LocaleWatcher() = default;
    LocaleWatcher(const LocaleWatcher&) = delete;
    ~LocaleWatcher() { Stop(); }

    void Start(const engine::Tracked& owner, std::function<void()> changed);
    void Stop();

private:
    engine::Ref<engine::Tracked> _manager;
    engine::ListenerId _listener = 0;
};

}  // namespace game
