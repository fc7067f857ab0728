#pragma once

#include <memory>

#include "map/areas/i_unlock_scheme.h"

namespace engine {
class Container;
}

namespace game {

struct LevelAreaConfig;

// The scheme for the config's unlock type, with its services from the container.
std::unique_ptr<IUnlockScheme> CreateUnlockScheme(engine::Container& container, const LevelAreaConfig& config);

}  // namespace game
