/*
 * Pairs the description of a merge with the handler that carries it out. The command holds only
 * the group and the drop cell; the result, the counts and the cells are worked out when the
 * handler runs. The handler keeps no data between commands, just references to the game state and
 * to services, all of which must outlive it.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/math/vector.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class GameState;
class IConfigManager;
class IEntityCreator;
class IEntityMap;
class IEventProvider;
class MergeService;
class PlayerDataProvider;
struct GameEntityConfig;
struct MergeSystemSettings;

// Replaces a group by the next items of its chain. If these don't fit, it only sets GameState::ClearMerge.
struct MergeCommand {
    Entities MergeList;                // begins with the item below the dragged one, and ends with the dragged one
    engine::Vector2Int MergePosition;  // the drop cell

    std::string FailureContext() const;

    RECORD(MergeCommand, MergeList, MergePosition)
};

class MergeCommandHandler final : public ICommandHandler<MergeCommand> {
public:
    MergeCommandHandler(GameState& state, IEntityMap& map, IEntityCreator& creator, IConfigManager& configs,
                        MergeService& rule, const MergeSystemSettings& settings, PlayerDataProvider& player,
                        IEventProvider& events, AnalyticsService& analytics)
        : _state(state),
          _map(map),
          _creator(creator),
          _configs(configs),
          _rule(rule),
          _settings(settings),
          _player(player),
          _events(events),
          _analytics(analytics) {}

    // Changes the board without waiting in between, so no other task on the same thread sees a
    // half-made merge. An unfit group throws before the first change.
    engine::Task<> Process(MergeCommand& command, const CommandContext&) override;

private:
    const GameEntityConfig& ResultOf(const Entities& group) const;
    // Can return fewer cells than `results`, and for results of one cell it returns one for each
    // member of the group.
    std::vector<engine::Vector2Int> FindCells(const MergeCommand& command, engine::Vector2Int size, int results) const;
    bool CanSpawn(engine::Vector2Int origin, engine::Vector2Int size) const;
    engine::Vector2Int FindCellBeside(const GameEntity& leftover, engine::Vector2Int dropCell) const;
    // Must run after FindCells and before the first Emerge, since it empties the cells that the
    // new items take.
    void PullTogether(const MergeCommand& command, bool isBigMerge);
    EntityPtr CreateResult(const std::string& id, engine::Vector2Int cell, bool isBigMerge);
    // Serves new results and leftovers alike: sets the position, occupies the cell and queues the
    // view.
    void Emerge(const EntityPtr& entity, engine::Vector2Int cell, bool isBigMerge);

    GameState& _state;
    IEntityMap& _map;
    IEntityCreator& _creator;
    const IConfigManager& _configs;
    const MergeService& _rule;
    const MergeSystemSettings& _settings;
    PlayerDataProvider& _player;
    IEventProvider& _events;
    AnalyticsService& _analytics;
};

}  // namespace game
