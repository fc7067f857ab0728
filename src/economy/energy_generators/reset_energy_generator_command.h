#pragma once

#include "engine/records/describe.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;

// Refills an energy generator that has run out, and lets it run again.
struct ResetEnergyGeneratorCommand {
    EntityPtr Generator;
    RECORD(ResetEnergyGeneratorCommand, Generator)
};

class ResetEnergyGeneratorCommandHandler final : public ICommandHandler<ResetEnergyGeneratorCommand> {
public:
    explicit ResetEnergyGeneratorCommandHandler(GameState& state) : _state(state) {}

    engine::Task<> Process(ResetEnergyGeneratorCommand& command, const CommandContext&) override;

private:
    GameState& _state;
};

}  // namespace game
