#pragma once

#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class ObstructedEntitiesDataProvider;

struct AddEntityToObstructedCommand {
    EntityPtr Entity;

    RECORD(AddEntityToObstructedCommand, Entity)
};

class AddEntityToObstructedCommandHandler final : public ICommandHandler<AddEntityToObstructedCommand> {
public:
    explicit AddEntityToObstructedCommandHandler(ObstructedEntitiesDataProvider& obstructed)
        : _obstructed(obstructed) {}
    engine::Task<> Process(AddEntityToObstructedCommand& command, const CommandContext&) override;

private:
    ObstructedEntitiesDataProvider& _obstructed;
};

struct RemoveEntityFromObstructedCommand {
    EntityPtr Entity;

    RECORD(RemoveEntityFromObstructedCommand, Entity)
};

class RemoveEntityFromObstructedCommandHandler final : public ICommandHandler<RemoveEntityFromObstructedCommand> {
public:
    explicit RemoveEntityFromObstructedCommandHandler(ObstructedEntitiesDataProvider& obstructed)
        : _obstructed(obstructed) {}
    engine::Task<> Process(RemoveEntityFromObstructedCommand& command, const CommandContext&) override;

private:
    ObstructedEntitiesDataProvider& _obstructed;
};

}  // namespace game
