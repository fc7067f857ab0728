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
    engine::SpriteRef CommonMainCharacterImage;
    // Of its battle pass.
    engine::Color BpColorMain, BpColorHeaderBack, BpColorAngle, BpColorMiniature, BpTextColor, BpTimerBackColor,
        BpCloseBtnColor;
    engine::SpriteRef BpFinishedSprite, BpLiveOpsMiniature, BpFinalRewardSprite;
    // Of its button at home.
    engine::Color BtnDotColor;
    engine::SpriteRef BtnBorderSprite;
    // Of the Captain's Log, and of its card there.
    engine::SpriteRef ExpeditionFlagSprite, ExpeditionMainRewardSprite, ExpeditionMainBackgroundSprite;
    engine::SpriteRef ExpeditionItemFlagSprite, ExpeditionItemMainSprite;
    // Of the window with its main chain.
    engine::Color FinalRewardMainBackgroundColor, FinalRewardFinalItemBackgroundColor,
        FinalRewardFinalItemQuestionColor, FinalRewardHeaderTextColor, FinalRewardDescriptionTextColor,
        FinalRewardItemGlowColor, FinalRewardPatternColor, FinalRewardInnerShadowColor, FinalRewardUnderlayColor;
    engine::SpriteRef FinalRewardPatternSprite, FinalRewardLockedItemSprite, FinalRewardUnlockedItemSprite,
        FinalRewardDecorationSprite;

    engine::Color AreaLockBackgroundColor;
    engine::Color AreaLockIconColor;
    engine::SpriteRef AreaLockIcon;
    RECORD(LiveOpsIslandColorSettings, CommonFlagColor, CommonFlagPattern, CommonMainCharacterImage, BpColorMain,
           BpColorHeaderBack, BpColorAngle, BpColorMiniature, BpTextColor, BpTimerBackColor, BpCloseBtnColor,
           BpFinishedSprite, BpLiveOpsMiniature, BpFinalRewardSprite, BtnDotColor, BtnBorderSprite,
           ExpeditionFlagSprite, ExpeditionMainRewardSprite, ExpeditionMainBackgroundSprite, ExpeditionItemFlagSprite,
           ExpeditionItemMainSprite, FinalRewardMainBackgroundColor, FinalRewardFinalItemBackgroundColor,
           FinalRewardFinalItemQuestionColor, FinalRewardHeaderTextColor, FinalRewardDescriptionTextColor,
           FinalRewardItemGlowColor, FinalRewardPatternColor, FinalRewardInnerShadowColor, FinalRewardUnderlayColor,
           FinalRewardPatternSprite, FinalRewardLockedItemSprite, FinalRewardUnlockedItemSprite,
           FinalRewardDecorationSprite, AreaLockBackgroundColor, AreaLockIconColor, AreaLockIcon)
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
