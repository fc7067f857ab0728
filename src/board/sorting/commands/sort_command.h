#pragma once

#include "board/sorting/sort_type.h"
#include "engine/math/vector.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class EntitySortingUtilities;
class GameState;
class IEntityMap;
struct SortSettings;

// Moves items to the cells around a target; what stands there makes room. The views follow once the magnet has pulled.
struct SortCommand {
    EntityPtr Target;
    Entities RelevantEntities;
    game::SortType SortType = game::SortType::Small;

    RECORD(SortCommand, Target, RelevantEntities, SortType)
};

class SortCommandHandler final : public ICommandHandler<SortCommand> {
public:
    SortCommandHandler(GameState& state, IEntityMap& map, const SortSettings& settings, EntitySortingUtilities& planner)
        : _state(state), _map(map), _settings(settings), _planner(planner) {}

    engine::Task<> Process(SortCommand& command, const CommandContext&) override;

private:
    void PutDown(const EntityPtr& entity, engine::Vector2Int cell);

    GameState& _state;
    IEntityMap& _map;
    const SortSettings& _settings;
    const EntitySortingUtilities& _planner;
};

}  // namespace game
