#include "liveops/islands/areas/totem_resource_source_processor.h"

#include "engine/log/log.h"
#include "features/production/producing_helper.h"
#include "liveops/islands/i_island_windows.h"
#include "liveops/islands/live_ops_islands_service.h"
#include "map/map_controller.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/map_configs.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

void TotemResourceSourceProcessor::OnStarted(const GameEntity& entity) { _helper.SendTotemStartAnalytics(entity); }

void TotemResourceSourceProcessor::Report(const GameEntity& entity) { _helper.SendTotemFinishAnalytics(entity); }

ViewDestroyMethod TotemResourceSourceProcessor::LastView() const {
    return RandomResourceSourceDestroyMethod{.Duration = 0.75f};
}

Task<> TotemResourceSourceProcessor::OnGone(EntityPtr entity) {
    const LiveOpsIslandRewardConfig* reward = RewardOf(*entity);
    LiveOpsIslandProcessor* island = _islands.GetActiveProcessor();
    if (!reward) co_return LogError("Live ops island reward config not found");
    if (island) island->AreaLockersHandler().CompleteAreaLocker(*reward);
    _windows.ShowNewArea(entity, *reward, [this] { _map.TryToRevealAreas(AreaRevealType::Totem); });
}

const LiveOpsIslandRewardConfig* TotemResourceSourceProcessor::RewardOf(const GameEntity& totem) const {
    for (const LiveOpsIslandRewardConfig* reward : _configs.Get<LiveOpsIslandRewardConfig>()) {
        if (reward->RewardType == LiveOpsRewardType::Area && reward->EntityID == totem.Id()) return reward;
    }
    return nullptr;
}

}  // namespace game
