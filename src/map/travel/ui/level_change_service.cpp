/*
 * Runs the travel action straight away unless the player is about to leave an island in its last
 * chance, in which case a question window decides. The check concerns the level he is on, not the
 * one he is going to.
 */
#include "map/travel/ui/level_change_service.h"

#include "liveops/framework/ui/windows/live_ops_end_confirmation_view_model.h"
#include "liveops/islands/i_live_ops_islands_service.h"
#include "map/levels/map_level_service.h"
#include "ui/sequence/ui_service.h"

namespace game {

void LevelChangeService::HandleLevelChange(UiWindowBase& travelWindow, std::function<void()> onSuccess) {
    const MapLevelConfig& level = _mapLevels.CurrentConfig();
    if (level.LevelType != MapLevelType::LiveOpsIsland || !_islands.IsInLastChance(level.LevelId)) return onSuccess();

    auto stay = [window = engine::Ref<UiWindowBase>(travelWindow)] { window->Close(); };
    auto leave = [this, id = level.LevelId, onSuccess] {
        // The island is given up before the travel action runs.
        _islands.LeaveForGood(id);
        onSuccess();
    };
    _ui.ShowWindow<LiveOpsEndConfirmationViewModel>([stay, leave](LiveOpsEndConfirmationViewModel& question) {
        question.AlternativeDesc.SetAndNotify(true);
        question.Init(stay, leave);
    });
}

}  // namespace game
