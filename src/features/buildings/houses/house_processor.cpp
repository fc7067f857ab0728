#include "features/buildings/houses/house_processor.h"

#include <stdexcept>
#include <string>

#include "board/entities/create_entities_behaviour.h"
#include "board/entities/create_entities_command.h"
#include "engine/math/vector.h"
#include "engine/strings/format.h"
#include "features/buildings/i_house_view_visual.h"
#include "features/manufacturing/i_house_manufacturing.h"
#include "features/production/drop_request.h"
#include "features/production/producing_helper.h"
#include "framework/rewards/reward_entry.h"
#include "map/i_entity_map.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/visual_of.h"

namespace game {

using namespace engine;

Task<> HouseProcessor::ProcessStart(EntityPtr house) {
    throw std::logic_error(Format("{0} has no production to start: its goods are queued.", *house));
    co_return;
}

Task<> HouseProcessor::ProcessFinish(EntityPtr house) {
    RewardEntries goods;
    for (const std::string& id : house->Get<ManufacturingComponent>().CompletedGoods) goods.emplace_back(id, 1);
    if (goods.empty()) co_return;  // this was a second tap

    DropRequest drop = co_await _helper.TryToDropRewards(goods, house, CreateEntitiesBehaviour::EjectFromSource, "");
    if (!drop.HasDrop()) co_return;
    if (drop.Result == DropResult::DroppedSome) {
        co_await _manufacturing.CollectCompletedGoods(house, drop.PartialRewards, true);
    } else {
        CreateEntitiesCommand create{
            .Rewards = goods,
            .ReservePlacements = std::move(drop.Reservation),
            .WorldPosition = _map.GetWorldPositionByCellIndex(house->Position()).value().XY() + Vector2{0, 1},
            .RewardSourceData = {.Action = "manufacturing_collect_completed_goods"},
            .AnimationBehaviour = CreateEntitiesBehaviour::EjectFromSource};
        co_await _manufacturing.CollectCompletedGoods(house, goods, false);
        co_await _helper.CreateRewards(std::move(create));
    }
    if (auto* visual = VisualOf<IHouseViewVisual>(*house)) visual->PlaySpawn();
}

}  // namespace game
