#pragma once

#include "engine/tasks/task.h"

namespace game {

class ICommandsProcessor;
class IEntityMap;
class ObsoleteRecords;
class ProducingHelper;
class RewardProcessor;

// Trades an entity that has outlived its event for its rewards. It stays until all of them fit.
class ObsoleteActions {
public:
    ObsoleteActions(IEntityMap& map, ICommandsProcessor& commands, ProducingHelper& drops, RewardProcessor& rewards,
                    ObsoleteRecords& records)
        : _map(map), _commands(commands), _drops(drops), _rewards(rewards), _records(records) {}

    engine::Task<> ReplaceObsoleteEntity(int x, int y);

private:
    IEntityMap& _map;
    ICommandsProcessor& _commands;
    ProducingHelper& _drops;
    RewardProcessor& _rewards;
    ObsoleteRecords& _records;
};

}  // namespace game
