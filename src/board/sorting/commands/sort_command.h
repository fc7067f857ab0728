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

// Moves items to the cells around a target, and other entities out of their way. The views follow when the magnet's
// animation has played.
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
