#pragma once

#include "framework/commands/i_command_handler.h"

namespace game {

class EntityRemover;
class GameState;
class IEntityProcessor;
class IMap;

// Hides the stationary entities of an area and destroys all others.
struct ClearLevelAreaEntitiesCommand {
    int AreaIndex = 0;

    RECORD(ClearLevelAreaEntitiesCommand, AreaIndex)
};

class ClearLevelAreaEntitiesCommandHandler final : public ICommandHandler<ClearLevelAreaEntitiesCommand> {
public:
    ClearLevelAreaEntitiesCommandHandler(IMap& map, GameState& state, IEntityProcessor& entities,
                                         EntityRemover& remover)
        : _map(map), _state(state), _entities(entities), _remover(remover) {}
    engine::Task<> Process(ClearLevelAreaEntitiesCommand& command, const CommandContext&) override;

private:
    IMap& _map;
    GameState& _state;
    IEntityProcessor& _entities;
    EntityRemover& _remover;
};

}  // namespace game
