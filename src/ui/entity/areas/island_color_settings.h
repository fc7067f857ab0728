#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "engine/graphics/sprite_ref.h"
#include "engine/math/color.h"
#include "engine/records/describe.h"

namespace game {

// How an event island dresses its windows, and the locks of its areas.
struct LiveOpsIslandColorSettings {
    engine::Color CommonFlagColor;
    engine::SpriteRef CommonFlagPattern;
    // Of its battle pass.
    engine::Color BpColorMain, BpColorHeaderBack, BpColorAngle, BpColorMiniature, BpTextColor, BpTimerBackColor,
        BpCloseBtnColor;
    engine::SpriteRef BpFinishedSprite, BpLiveOpsMiniature, BpFinalRewardSprite;

    engine::Color AreaLockBackgroundColor;
    engine::Color AreaLockIconColor;
    engine::SpriteRef AreaLockIcon;
    RECORD(LiveOpsIslandColorSettings, CommonFlagColor, CommonFlagPattern, BpColorMain, BpColorHeaderBack, BpColorAngle,
           BpColorMiniature, BpTextColor, BpTimerBackColor, BpCloseBtnColor, BpFinishedSprite, BpLiveOpsMiniature,
           BpFinalRewardSprite, AreaLockBackgroundColor, AreaLockIconColor, AreaLockIcon)
};

struct LiveOpsIslandColorMapLevelSettings {
    struct IslandColors {
        std::string Id;  // of the map level
        LiveOpsIslandColorSettings Settings;
        RECORD(IslandColors, Id, Settings)
    };

    std::vector<IslandColors> MapLevelSettings;
    RECORD(LiveOpsIslandColorMapLevelSettings, MapLevelSettings)

    // Null for a map level without an entry.
    const LiveOpsIslandColorSettings* Find(std::string_view levelId) const {
        auto island = std::ranges::find(MapLevelSettings, levelId, &IslandColors::Id);
        return island == MapLevelSettings.end() ? nullptr : &island->Settings;
    }
};

}  // namespace game
