#pragma once

#include "migrations/map/i_map_migration_strategy.h"

// Strategies for an entity on an area that has just been locked. An entity that becomes a reward stays on its cell;
// whoever locks the area removes it afterwards.
namespace game {

class IConfigManager;
class IObsoleteEntitiesService;
class MapLevelDataProvider;
class ObsoleteDataProvider;
class RewardProcessor;

// An obsolete entity becomes the rewards in its record.
class MoveObsoleteToRewardObjectStrategy final : public IMapMigrationStrategy {
public:
    MoveObsoleteToRewardObjectStrategy(IObsoleteEntitiesService& obsoleteEntities, ObsoleteDataProvider& obsoleteData,
                                       MapLevelDataProvider& mapLevel, IConfigManager& configs,
                                       RewardProcessor& rewardProcessor);

    std::string_view Name() const override { return "move_obsolete_to_reward_object"; }
    bool TryMigration(const EntityPtr& entity, MigrationBoard& board) override;

private:
    IObsoleteEntitiesService& _obsoleteEntities;
    ObsoleteDataProvider& _obsoleteData;
    MapLevelDataProvider& _mapLevel;
    IConfigManager& _configs;
    RewardProcessor& _rewardProcessor;
};

// An entity without a state of its own becomes a reward.
class MoveSimpleToRewardObjectStrategy final : public IMapMigrationStrategy {
public:
    std::string_view Name() const override { return "move_simple_to_reward_object"; }
    bool TryMigration(const EntityPtr& entity, MigrationBoard& board) override;
};

// Moves the entity to the nearest empty block.
class MoveToEmptyCellStrategy final : public IMapMigrationStrategy {
public:
    std::string_view Name() const override { return "move_to_empty_cell"; }
    bool TryMigration(const EntityPtr& entity, MigrationBoard& board) override;
};

// Moves the entity to the nearest block on which there are only simple entities. These become rewards.
class MoveToSimpleStrategy final : public IMapMigrationStrategy {
public:
    std::string_view Name() const override { return "move_to_simple"; }
    bool TryMigration(const EntityPtr& entity, MigrationBoard& board) override;
};

// On a full board, the entity becomes obstructed, and waits on the nearest land that is still open.
class WaitForRoomStrategy final : public IMapMigrationStrategy {
public:
    std::string_view Name() const override { return "wait_for_room"; }
    bool TryMigration(const EntityPtr& entity, MigrationBoard& board) override;
};

// The last one that is tried: the entity stays.
class DontMoveStrategy final : public IMapMigrationStrategy {
public:
    std::string_view Name() const override { return "dont_move"; }
    bool TryMigration(const EntityPtr& entity, MigrationBoard& board) override;
};

// Removes the entity without a reward. The service uses it in none of its lists.
class LockedAreaMigrationStrategy final : public IMapMigrationStrategy {
public:
    std::string_view Name() const override { return "locked_area"; }
    bool TryMigration(const EntityPtr& entity, MigrationBoard& board) override;
};

}  // namespace game
