#pragma once

#include <variant>

#include "engine/math/vector.h"

// Where a reward object's view appears.
namespace game {

struct ScreenCenterSpawnMethod {};

struct SpawnAtPositionMethod {
    engine::Vector2 Position;
};

using RewardObjectSpawnMethod = std::variant<ScreenCenterSpawnMethod, SpawnAtPositionMethod>;

}  // namespace game
