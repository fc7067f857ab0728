#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "liveops/events/mini/listeners/mini_live_ops_progress_listener.h"

namespace engine {
class Container;
}

namespace game {

class MiniLiveOpsProgressListenerBuilder {
public:
    explicit MiniLiveOpsProgressListenerBuilder(engine::Container& container) : _container(container) {}

    // Whether this listener counts work that goes on while the player is away.
    static bool CountsWork(std::string_view className);
    // Logs an error and returns null for an unknown name.
    std::unique_ptr<MiniLiveOpsProgressListener> TryBuildInstance(const std::string& className) const;

private:
    engine::Container& _container;
};

}  // namespace game
