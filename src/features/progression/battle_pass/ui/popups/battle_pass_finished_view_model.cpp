/*
 * Shows the icon of the final reward and, if the active expedition's level has a colour entry,
 * gives the window that level's flag and sprite.
 */
#include "features/progression/battle_pass/ui/popups/battle_pass_finished_view_model.h"

#include "engine/scene/define_component.h"
#include "liveops/islands/i_live_ops_islands_service.h"
#include "liveops/islands/ui/decoration_view_model.h"
#include "liveops/islands/ui/island_color_settings.h"
#include "save/config/liveops/island_configs.h"

DEFINE_COMPONENT(game::BattlePassFinishedViewModel)

namespace game {

using namespace engine;

void BattlePassFinishedViewModel::Construct(ILiveOpsIslandsService& islands,
                                            LiveOpsIslandColorMapLevelSettings& colors) {
    _islands = &islands;
    _colors = &colors;
}

void BattlePassFinishedViewModel::Init(std::string rewardIcon) {
    RewardIcon = std::move(rewardIcon);
    const ExpeditionConfig* expedition = _islands->ActiveExpedition();
    // There may be no active expedition, or no entry for its level. Either way look is null,
    // IsDecorated becomes false and the decorations are left untouched.
    const LiveOpsIslandColorSettings* look = expedition ? _colors->Find(expedition->LevelId) : nullptr;
    IsDecorated = look != nullptr;
    if (look) _decorations->SetData(look->CommonFlagColor, look->CommonFlagPattern, look->BpFinishedSprite);
}

}  // namespace game
