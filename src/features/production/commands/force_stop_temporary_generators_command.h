#pragma once

#include "engine/records/describe.h"
#include "framework/commands/i_command_handler.h"

namespace game {

class GameState;
class IEntityMap;

// Lets the timers of an area's twisted park sources run out at once.
struct ForceStopTemporaryGeneratorsCommand {
    int AreaIndex = 0;
    RECORD(ForceStopTemporaryGeneratorsCommand, AreaIndex)
};

class ForceStopTemporaryGeneratorsCommandHandler final : public ICommandHandler<ForceStopTemporaryGeneratorsCommand> {
public:
    ForceStopTemporaryGeneratorsCommandHandler(GameState& state, IEntityMap& map) : _state(state), _map(map) {}

    engine::Task<> Process(ForceStopTemporaryGeneratorsCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    IEntityMap& _map;
};

}  // namespace game
