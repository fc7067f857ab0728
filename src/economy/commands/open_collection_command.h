#pragma once

#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class EntityRemover;
class IEventRouter;

// Removes an opened collection from the board. The caller must grant its rewards.
struct OpenCollectionCommand {
    EntityPtr Collection;
    RECORD(OpenCollectionCommand, Collection)
};

class OpenCollectionCommandHandler final : public ICommandHandler<OpenCollectionCommand> {
public:
    OpenCollectionCommandHandler(EntityRemover& remover, IEventRouter& events) : _remover(remover), _events(events) {}

    engine::Task<> Process(OpenCollectionCommand& command, const CommandContext&) override;

private:
    EntityRemover& _remover;
    IEventRouter& _events;
};

}  // namespace game
