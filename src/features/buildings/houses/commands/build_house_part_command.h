#pragma once

#include "engine/records/describe.h"
#include "engine/tasks/task.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class IEntityProcessor;
class IEventProvider;
struct CommandContext;

// Puts a part into the next slot of its house.
struct BuildHousePartCommand {
    EntityPtr PartEntity;
    EntityPtr HouseEntity;
    RECORD(BuildHousePartCommand, PartEntity, HouseEntity)
};

class BuildHousePartCommandHandler final : public ICommandHandler<BuildHousePartCommand> {
public:
    BuildHousePartCommandHandler(GameState& state, IEntityProcessor& entities, IEventProvider& events)
        : _state(state), _entities(entities), _events(events) {}

    engine::Task<> Process(BuildHousePartCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    IEntityProcessor& _entities;
    IEventProvider& _events;
};

}  // namespace game
