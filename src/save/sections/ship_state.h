#pragma once

#include "engine/records/describe.h"

namespace game {

// Of harbor ships and airships.
enum class ShipState { Closed, Loading, InProgress, Rewards, Finished };
ENUM_NAMES(ShipState, Closed, Loading, InProgress, Rewards, Finished)

}  // namespace game
