#include "offers/products/area_product.h"

#include "board/areas/spawn_level_area_entities_command.h"
#include "board/areas/unlock_level_area_command.h"
#include "framework/commands/i_commands_processor.h"
#include "liveops/twisted_park/i_park_healing_live_ops_service.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "map/levels/map_level_service.h"
#include "save/config/world/map_configs.h"

namespace game {

using namespace engine;

bool AreaProduct::CanAdd() const {
    const LevelAreaConfig* area = _mapLevels.GetLevelAreaConfig(AreaIndex);
    return area && (area->AreaUnlockType == AreaUnlockType::IAP || area->AreaUnlockType == AreaUnlockType::TwistedIAP);
}

Task<> AreaProduct::AddReward() {
    const LevelAreaConfig* area = _mapLevels.GetLevelAreaConfig(AreaIndex);
    bool isTwisted = area && area->AreaUnlockType == AreaUnlockType::TwistedIAP;
    if (isTwisted && !_parkHealing.IsActive() && !_twistedAreas.IsAllAreasHealed()) {
        SpawnLevelAreaEntitiesCommand spawn{
            .AreaIndex = AreaIndex, .SpawnMethod = InstantSpawnMethod{}, .Type = SpawnType::ExceptStationary};
        co_await _commands.Execute(std::move(spawn));
    }
    UnlockLevelAreaCommand unlock{.AreaIndex = AreaIndex, .IsFree = false};
    co_await _commands.Execute(std::move(unlock));
}

}  // namespace game
