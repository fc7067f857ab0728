#pragma once

#include "engine/records/describe.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;

// Shows a source or generator as at work. The caller starts its timer.
struct StartProductionCommand {
    EntityPtr Entity;
    RECORD(StartProductionCommand, Entity)
};

class StartProductionCommandHandler final : public ICommandHandler<StartProductionCommand> {
public:
    explicit StartProductionCommandHandler(GameState& state) : _state(state) {}

    engine::Task<> Process(StartProductionCommand& command, const CommandContext&) override;

private:
    GameState& _state;
};

}  // namespace game
