#pragma once

#include <memory>
#include <string>

#include "liveops/events/mini/listeners/mini_live_ops_progress_listener.h"

namespace engine {
class Container;
}

namespace game {

class MiniLiveOpsProgressListenerBuilder {
public:
    explicit MiniLiveOpsProgressListenerBuilder(engine::Container& container) : _container(container) {}

    // Null, with an error in the log, for an unknown name.
    std::unique_ptr<MiniLiveOpsProgressListener> TryBuildInstance(const std::string& className) const;

private:
    engine::Container& _container;
};

}  // namespace game
