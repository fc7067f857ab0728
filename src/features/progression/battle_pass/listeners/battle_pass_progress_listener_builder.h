#pragma once

#include <memory>
#include <optional>

#include "features/progression/battle_pass/listeners/battle_pass_progress_listener.h"

namespace engine {
class Container;
}

namespace game {

using BattlePassListeners = std::vector<std::unique_ptr<BattlePassProgressListener>>;

class BattlePassProgressListenerBuilder {
public:
    explicit BattlePassProgressListenerBuilder(engine::Container& container) : _container(container) {}

    // Creates all listeners that the pass names; when one fails, none.
    std::optional<BattlePassListeners> TryBuildListeners(const BattlePassCommonConfig& config) const;

private:
    engine::Container& _container;
};

}  // namespace game
