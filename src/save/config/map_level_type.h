#pragma once

#include "engine/records/describe.h"

namespace game {

// The numbers are stored in configs and authored files.
enum class MapLevelType {
    Main = 0,
    Zoo = 1,
    LiveOpsIsland = 2,
};
ENUM_NAMES(MapLevelType, Main, Zoo, LiveOpsIsland)

}  // namespace game
