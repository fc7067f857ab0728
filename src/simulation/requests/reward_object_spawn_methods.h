#pragma once

#include <variant>

#include "engine/math/vector.h"

// Where the view of a reward object appears.
namespace game {

struct ScreenCenterSpawnMethod {};

struct SpawnAtPositionMethod {
    engine::Vector2 Position;
};

using RewardObjectSpawnMethod = std::variant<ScreenCenterSpawnMethod, SpawnAtPositionMethod>;

}  // namespace game
