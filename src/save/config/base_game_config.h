#pragma once

#include <string>

#include "save/config/entity_with_id.h"

namespace game {

// Anything that the player sees with a picture and a name.
struct BaseGameConfig : EntityWithId {
    std::string IconPath;  // the picture's name: "items/berry_1"
    std::string Name;      // the key of the display name
    RECORD_FROM(EntityWithId, BaseGameConfig, IconPath, Name)
};

// A resource or currency.
struct ResourceConfig : BaseGameConfig {
    RECORD_FROM(BaseGameConfig, ResourceConfig)
};

}  // namespace game
