#include "liveops/islands/areas/island_demand.h"

#include "board/entities/entity_lists.h"
#include "map/map_controller.h"
#include "save/config/entities/source_configs.h"
#include "save/config/i_config_manager.h"
#include "save/entities/component_process_utils.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"

namespace game {

int IslandDemand::Of(const std::string& itemId) const {
    IHasResourcesCost asked;
    if (EntityPtr post = FirstOfType(_state, EntityType::StaticRandomSourceGenerator))
        asked.RequiredResources = post->Get<IHasResourcesCost>().RequiredResources;
    for (const auto* crane : _configs.Get<AreaLockingResourceSourceConfig>()) {
        if (!_map.IsTotemRevealsArea(crane->Id)) continue;
        EntityPtr standing = FirstWithId(_state, crane->Id);
        int load = standing ? standing->Get<IProducingComponent>().CurrentLevel : 0;
        for (; load < std::ssize(crane->ResourceCostIDs); ++load)
            UpdateResourcesCost(asked, crane->ResourceCostIDs, crane->ResourceCostValues, load);
    }
    int count = 0;
    for (const RewardEntry& item : asked.RequiredResources) count += item.ResourceID == itemId ? item.Amount : 0;
    return count;
}

}  // namespace game
