#pragma once

#include <string>
#include <vector>

#include "engine/graphics/sprite_ref.h"
#include "engine/math/color.h"
#include "engine/records/describe.h"

namespace game {

// How an event island dresses the locks of its areas.
struct LiveOpsIslandColorSettings {
    engine::Color AreaLockBackgroundColor;
    engine::Color AreaLockIconColor;
    engine::SpriteRef AreaLockIcon;
    RECORD(LiveOpsIslandColorSettings, AreaLockBackgroundColor, AreaLockIconColor, AreaLockIcon)
};

struct LiveOpsIslandColorMapLevelSettings {
    struct IslandColors {
        std::string Id;  // of the map level
        LiveOpsIslandColorSettings Settings;
        RECORD(IslandColors, Id, Settings)
    };

    std::vector<IslandColors> MapLevelSettings;
    RECORD(LiveOpsIslandColorMapLevelSettings, MapLevelSettings)
};

}  // namespace game
