#pragma once

#include "engine/records/describe.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class IEntityCreator;
class IEventRouter;

// Moves a collected product source to its next level and winds its timer up.
struct ProcessProductSourceCommand {
    EntityPtr Entity;
    RECORD(ProcessProductSourceCommand, Entity)
};

class ProcessProductSourceCommandHandler final : public ICommandHandler<ProcessProductSourceCommand> {
public:
    ProcessProductSourceCommandHandler(GameState& state, IEntityCreator& creator, IEventRouter& events)
        : _state(state), _creator(creator), _events(events) {}

    engine::Task<> Process(ProcessProductSourceCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    IEntityCreator& _creator;
    IEventRouter& _events;
};

}  // namespace game
