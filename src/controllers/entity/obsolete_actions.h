#pragma once

#include "engine/tasks/task.h"
#include "framework/rewards/reward_entry.h"

namespace game {

class GameEntity;
class ICommandsProcessor;
class IEntityMap;
class MapLevelDataProvider;
class ObsoleteDataProvider;
class ProducingHelper;
class RewardProcessor;
struct ObsoleteEntityData;

// Trades an entity that has outlived its event for its rewards. It stays until all of them fit.
class ObsoleteActions {
public:
    ObsoleteActions(IEntityMap& map, ICommandsProcessor& commands, ProducingHelper& drops, RewardProcessor& rewards,
                    ObsoleteDataProvider& obsolete, MapLevelDataProvider& mapLevel)
        : _map(map), _commands(commands), _drops(drops), _rewards(rewards), _obsolete(obsolete), _mapLevel(mapLevel) {}

    engine::Task<> ReplaceObsoleteEntity(int x, int y);

private:
    // Throws when there is none.
    ObsoleteEntityData& RecordFor(const GameEntity& entity) const;
    void Store(const GameEntity& entity, const RewardEntries& rewards);

    IEntityMap& _map;
    ICommandsProcessor& _commands;
    ProducingHelper& _drops;
    RewardProcessor& _rewards;
    ObsoleteDataProvider& _obsolete;
    MapLevelDataProvider& _mapLevel;
};

}  // namespace game
