#pragma once

#include "engine/records/describe.h"

namespace game {

enum class ObjectAvailability {
    Available = 0,
    Locked = 1,      // its area is not unlocked
    Hidden = 2,      // its cell is behind a blocking source
    Obstructed = 3,  // another object stands on its cells
};
ENUM_NAMES(ObjectAvailability, Available, Locked, Hidden, Obstructed)

constexpr bool IsAvailable(ObjectAvailability availability) {
    return availability == ObjectAvailability::Available || availability == ObjectAvailability::Obstructed;
}

}  // namespace game
