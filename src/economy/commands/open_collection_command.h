#pragma once

#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class IEntityProcessor;
class IEventRouter;

// Takes an opened collection off the board. Its rewards are the caller's to grant.
struct OpenCollectionCommand {
    EntityPtr Collection;
    RECORD(OpenCollectionCommand, Collection)
};

class OpenCollectionCommandHandler final : public ICommandHandler<OpenCollectionCommand> {
public:
    OpenCollectionCommandHandler(GameState& state, IEntityProcessor& entities, IEventRouter& events)
        : _state(state), _entities(entities), _events(events) {}

    engine::Task<> Process(OpenCollectionCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    IEntityProcessor& _entities;
    IEventRouter& _events;
};

}  // namespace game
