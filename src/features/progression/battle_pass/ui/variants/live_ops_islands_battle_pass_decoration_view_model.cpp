/*
 * Dresses the pass window for one island level: it switches on the background that belongs to the
 * level, then applies the colours and sprites from the given settings.
 */
#include "features/progression/battle_pass/ui/variants/live_ops_islands_battle_pass_decoration_view_model.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/ui/widgets/image.h"
#include "engine/ui/widgets/label.h"
#include "liveops/islands/ui/island_color_settings.h"

DEFINE_RECORD(game::LiveOpsIslandsBattlePassDecorationViewModel::DecorationData)
DEFINE_COMPONENT(game::LiveOpsIslandsBattlePassDecorationViewModel)

namespace game {

using namespace engine;

void LiveOpsIslandsBattlePassDecorationViewModel::SetData(const std::string& levelID,
                                                          const LiveOpsIslandColorSettings& settings) {
    // Everything goes off first, so a second call with another level does not leave two
    // backgrounds on. That works only for objects in this list, so each background named in
    // decorations belongs here too.
    for (const auto& background : backgrounds) background->SetActive(false);
    // Without entries there is no default to fall back on, so the method ends before any colour is
    // applied.
    if (decorations.empty()) return LogError("[LiveOps Islands] Not found any decoration data");
    auto decoration = std::ranges::find(decorations, levelID, &DecorationData::LevelID);
    if (decoration == decorations.end()) {
        // An unknown level gets the background of the first entry. The colours below still come
        // from the settings that were passed in, so only the background is a substitute.
        decoration = decorations.begin();
        LogError("[LiveOps Islands] Not found decoration data for level " + levelID + ". Using default for " +
                 decoration->LevelID);
    }
    decoration->Background->SetActive(true);

    for (const auto& element : mainColorElements) element->Tint = settings.BpColorMain;
    for (const auto& element : miniatureColorElements) element->Tint = settings.BpColorMiniature;
    headerBackElement->Tint = settings.BpColorHeaderBack;
    angleBack->Tint = settings.BpColorAngle;
    textElement->Color = settings.BpTextColor;
    timerBack->Tint = settings.BpTimerBackColor;
    closeBtn->Tint = settings.BpCloseBtnColor;
    finalRewardImage->Sprite = settings.BpFinalRewardSprite;
    miniatureMainElement->Sprite = settings.BpLiveOpsMiniature;
}

}  // namespace game
