/*
 * Decides whether an event's island has rewards to collect, by going from the active event to its
 * expedition and battle passes.
 */
#include "map/travel/island_map_indication.h"

#include <algorithm>

#include "features/progression/i_battle_pass_service.h"
#include "liveops/islands/i_live_ops_islands_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/island_configs.h"

namespace game {

bool IslandMapIndication::HasIndication() {
    const LiveOpsIslandConfig* event = _islands.GetActiveConfig();
    const auto* expedition = event ? _sources.Configs.Get<ExpeditionConfig>(event->ExpeditionID) : nullptr;
    // Several islands share this code, so an event that leads to another map gives false.
    if (!expedition || expedition->LevelId != MapID()) return false;
    // One pass with uncollected rewards is enough. Unknown ids are skipped, and an empty list
    // gives false.
    return std::ranges::any_of(event->BindedActivatables, [this](const std::string& id) {
        const IBattlePassProcessor* pass = _battlePass.TryGetBattlePass(id);
        return pass && pass->HasUncollectedRewards();
    });
}

}  // namespace game
