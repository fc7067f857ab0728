#pragma once

#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class IEntityMap;
class IEventProvider;

// Resets the views of a group that isn't merged after all. Run it without saving.
struct ClearCurrentMergeCommand {
    Entities EntitiesToMerge;
    EntityPtr MovingEntity = {};

    RECORD(ClearCurrentMergeCommand, EntitiesToMerge, MovingEntity)
};

class ClearCurrentMergeCommandHandler final : public ICommandHandler<ClearCurrentMergeCommand> {
public:
    ClearCurrentMergeCommandHandler(GameState& state, IEntityMap& map, IEventProvider& events)
        : _state(state), _map(map), _events(events) {}
    engine::Task<> Process(ClearCurrentMergeCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    IEntityMap& _map;
    IEventProvider& _events;
};

}  // namespace game
