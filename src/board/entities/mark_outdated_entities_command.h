#pragma once

#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;

// Works only on entities with an OutdatedEntityComponent.
struct MarkOutdatedEntitiesCommand {
    Entities OutdatedEntities;

    RECORD(MarkOutdatedEntitiesCommand, OutdatedEntities)
};

class MarkOutdatedEntitiesCommandHandler final : public ICommandHandler<MarkOutdatedEntitiesCommand> {
public:
    explicit MarkOutdatedEntitiesCommandHandler(GameState& state) : _state(state) {}
    engine::Task<> Process(MarkOutdatedEntitiesCommand& command, const CommandContext&) override;

private:
    GameState& _state;
};

}  // namespace game
