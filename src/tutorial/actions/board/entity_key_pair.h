#pragma once

#include <string>

#include "engine/records/describe.h"

namespace game::tutorial {

// The id of an entity to look for, and the key under which the tutorial's data keeps it.
struct EntityKeyPair {
    std::string EntityID;
    std::string Key;
    RECORD(EntityKeyPair, EntityID, Key)
};

}  // namespace game::tutorial
