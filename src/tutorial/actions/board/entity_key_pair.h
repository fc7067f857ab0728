#pragma once

#include <string>

#include "engine/records/describe.h"

namespace game::tutorial {

// What to look for, and where in the tutorial's data to leave it.
struct EntityKeyPair {
    std::string EntityID;
    std::string Key;
    RECORD(EntityKeyPair, EntityID, Key)
};

}  // namespace game::tutorial
