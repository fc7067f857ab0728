#pragma once

#include "engine/records/describe.h"

namespace game {

// How the views of new entities get to their cells.
enum class CreateEntitiesBehaviour {
    FlyToPosition = 0,
    EjectFromSource = 1,
    EjectFromSourceWithCustomLast = 2,  // the very last one appears in its place
    Delivery = 3,
};
ENUM_NAMES(CreateEntitiesBehaviour, FlyToPosition, EjectFromSource, EjectFromSourceWithCustomLast, Delivery)

}  // namespace game
