#pragma once

#include "engine/records/describe.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class IEntityCreator;

// Moves a collected generator to its next charge, or into its rest after the last one.
struct FinishGeneratorCommand {
    EntityPtr Generator;
    RECORD(FinishGeneratorCommand, Generator)
};

class FinishGeneratorCommandHandler final : public ICommandHandler<FinishGeneratorCommand> {
public:
    FinishGeneratorCommandHandler(GameState& state, IEntityCreator& creator) : _state(state), _creator(creator) {}

    engine::Task<> Process(FinishGeneratorCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    IEntityCreator& _creator;
};

}  // namespace game
