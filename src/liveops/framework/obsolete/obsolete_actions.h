#pragma once

#include "engine/tasks/task.h"

namespace game {

class ICommandsProcessor;
class IEntityMap;
class ObsoleteRecords;
class ProducingHelper;
class RewardProcessor;

// Replaces an obsolete entity by its rewards. The entity stays until all of them fit on the board.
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
