#include "liveops/framework/obsolete/obsolete_actions.h"

#include "board/entities/create_entities_behaviour.h"
#include "economy/rewards/reward_processor.h"
#include "features/production/drop_request.h"
#include "features/production/producing_helper.h"
#include "framework/commands/i_commands_processor.h"
#include "liveops/framework/obsolete/obsolete_entity_commands.h"
#include "liveops/framework/obsolete/obsolete_records.h"
#include "map/i_entity_map.h"

namespace game {

using namespace engine;

Task<> ObsoleteActions::ReplaceObsoleteEntity(int x, int y) {
    EntityPtr entity = _map.GetEntityOnCell({x, y});
    if (!entity) co_return;
    CalculateEntityObsoleteRewardsCommand calculate{entity};
    co_await _commands.Execute(std::move(calculate));

    RewardEntries rewards = ObsoleteRecords::RewardsOf(_records.Of(*entity));
    _rewards.PreProcessRewards(rewards);
    DropRequest drop;
    try {
        // On a full board, the last reward takes the place of the entity.
        drop = co_await _drops.TryToDropRewards(rewards, entity, CreateEntitiesBehaviour::EjectFromSourceWithCustomLast,
                                                "replace_obsolete_entity");
    } catch (...) {
        ObsoleteRecords::SetRewards(_records.Of(*entity), rewards);  // keeps only what hasn't been dropped yet
        throw;
    }
    ObsoleteRecords::SetRewards(_records.Of(*entity), rewards);
    if (drop.DropFinished()) co_return;

    ReplaceObsoleteEntityCommand replace{entity};
    co_await _commands.Execute(std::move(replace));
}

}  // namespace game
