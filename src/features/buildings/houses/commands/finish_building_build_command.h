#pragma once

#include "engine/records/describe.h"
#include "engine/tasks/task.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
struct CommandContext;

// Ends the construction of a zoo building.
struct FinishBuildingBuildCommand {
    EntityPtr Entity;
    RECORD(FinishBuildingBuildCommand, Entity)
};

class FinishBuildingBuildCommandHandler final : public ICommandHandler<FinishBuildingBuildCommand> {
public:
    explicit FinishBuildingBuildCommandHandler(GameState& state) : _state(state) {}

    engine::Task<> Process(FinishBuildingBuildCommand& command, const CommandContext&) override;

private:
    GameState& _state;
};

}  // namespace game
