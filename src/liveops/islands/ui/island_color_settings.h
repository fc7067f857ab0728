#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "engine/graphics/sprite_ref.h"
#include "engine/math/color.h"
#include "engine/records/describe.h"

namespace game {

// The colours and pictures of an event island's windows, and of the locks of its areas.
struct LiveOpsIslandColorSettings {
    engine::Color CommonFlagColor;
    engine::SpriteRef CommonFlagPattern;
    engine::SpriteRef CommonMainCharacterImage;
    // The colours of its battle pass.
    engine::Color BpColorMain, BpColorHeaderBack, BpColorAngle, BpColorMiniature, BpTextColor, BpTimerBackColor,
        BpCloseBtnColor;
    engine::SpriteRef BpFinishedSprite, BpLiveOpsMiniature, BpFinalRewardSprite;
    // The colours of its button at home.
    engine::Color BtnDotColor;
    engine::SpriteRef BtnBorderSprite;
    // The colours of the Captain's Log, and of the island's card in it.
    engine::SpriteRef ExpeditionFlagSprite, ExpeditionMainRewardSprite, ExpeditionMainBackgroundSprite;
    engine::SpriteRef ExpeditionItemFlagSprite, ExpeditionItemMainSprite;
    // The colours of the window that shows its main chain.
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
        std::string Id;  // the id of the island's map
        LiveOpsIslandColorSettings Settings;
        RECORD(IslandColors, Id, Settings)
    };

    std::vector<IslandColors> MapLevelSettings;
    RECORD(LiveOpsIslandColorMapLevelSettings, MapLevelSettings)

    // Null for a map without an entry.
    const LiveOpsIslandColorSettings* Find(std::string_view levelId) const {
        auto island = std::ranges::find(MapLevelSettings, levelId, &IslandColors::Id);
        return island == MapLevelSettings.end() ? nullptr : &island->Settings;
    }
};

}  // namespace game
