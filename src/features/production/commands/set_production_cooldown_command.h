#pragma once

#include "engine/records/describe.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class IEntityCreator;

// Moves a collection source to its next level, which starts at once. After the last level nothing happens.
struct SetProductionCooldownCommand {
    EntityPtr Entity;
    RECORD(SetProductionCooldownCommand, Entity)
};

class SetProductionCooldownCommandHandler final : public ICommandHandler<SetProductionCooldownCommand> {
public:
    SetProductionCooldownCommandHandler(GameState& state, IEntityCreator& creator) : _state(state), _creator(creator) {}

    engine::Task<> Process(SetProductionCooldownCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    IEntityCreator& _creator;
};

}  // namespace game
