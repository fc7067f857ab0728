/*
 * Pays out the rewards of an obsolete entity and then replaces it. A command calculates the
 * rewards first, and the save record of the entity holds what is still owed. The drop works on a
 * copy of that list, which is written back whether the drop succeeds or throws, so a later call
 * goes on with the rest.
 */
#include "controllers/entity/obsolete_actions.h"

#include <stdexcept>

#include "board/entities/create_entities_behaviour.h"
#include "economy/rewards/reward_processor.h"
#include "engine/strings/format.h"
#include "features/production/drop_request.h"
#include "features/production/producing_helper.h"
#include "framework/commands/i_commands_processor.h"
#include "liveops/framework/obsolete_entity_commands.h"
#include "map/i_entity_map.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/obsolete_data.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

Task<> ObsoleteActions::ReplaceObsoleteEntity(int x, int y) {
    EntityPtr entity = _map.GetEntityOnCell({x, y});
    if (!entity) co_return;
    CalculateEntityObsoleteRewardsCommand calculate{entity};
    co_await _commands.Execute(std::move(calculate));

    RewardEntries rewards;
    for (const auto& reward : RecordFor(*entity).Rewards) rewards.push_back(*reward);
    _rewards.PreProcessRewards(rewards);
    DropRequest drop;
    try {
        drop = co_await _drops.TryToDropRewards(rewards, entity, CreateEntitiesBehaviour::EjectFromSource,
                                                "replace_obsolete_entity");
    } catch (...) {
        Store(*entity, rewards);  // what has left the list is not owed twice
        throw;
    }
    Store(*entity, rewards);
    // A finished drop ends the call here, and the entity keeps its place.
    if (drop.DropFinished()) co_return;

    ReplaceObsoleteEntityCommand replace{entity};
    co_await _commands.Execute(std::move(replace));
}

ObsoleteEntityData& ObsoleteActions::RecordFor(const GameEntity& entity) const {
    for (ObsoleteEntityData& record : _obsolete.Data->ObsoleteEntities) {
        // The index alone isn't enough: an entity of another level with the same index must not
        // match.
        if (record.Index == entity.Index && record.LevelId == _mapLevel.Data->LevelId) return record;
    }
    throw std::out_of_range(Format("{0} has no obsolete record.", entity));
}

void ObsoleteActions::Store(const GameEntity& entity, const RewardEntries& rewards) {
    // The record is looked up again, so that no reference to it has to stay valid while the drop
    // is awaited.
    auto& stored = RecordFor(entity).Rewards;
    stored.clear();
    for (const RewardEntry& reward : rewards) stored.push_back(std::make_shared<RewardEntry>(reward));
}

}  // namespace game
