#pragma once

#include "engine/records/describe.h"

namespace game {

// How the views of new entities appear.
enum class CreateEntitiesBehaviour {
    FlyToPosition = 0,
    EjectFromSource = 1,
    EjectFromSourceWithCustomLast = 2,  // the last one takes the place of the source
    Delivery = 3,
};
ENUM_NAMES(CreateEntitiesBehaviour, FlyToPosition, EjectFromSource, EjectFromSourceWithCustomLast, Delivery)

}  // namespace game
