#pragma once

#include "migrations/map/i_map_migration_strategy.h"

// For an entity that stands on an area which has just been locked. One that becomes a reward stays on its cell:
// whoever locks the area clears it afterwards.
namespace game {

class IConfigManager;
class IObsoleteEntitiesService;
class MapLevelDataProvider;
class ObsoleteDataProvider;
class RewardProcessor;

// An obsolete entity pays what its record promises.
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

// To the nearest empty block.
class MoveToEmptyCellStrategy final : public IMapMigrationStrategy {
public:
    std::string_view Name() const override { return "move_to_empty_cell"; }
    bool TryMigration(const EntityPtr& entity, MigrationBoard& board) override;
};

// To the nearest block with only simple entities, which become rewards.
class MoveToSimpleStrategy final : public IMapMigrationStrategy {
public:
    std::string_view Name() const override { return "move_to_simple"; }
    bool TryMigration(const EntityPtr& entity, MigrationBoard& board) override;
};

// On a full board it waits, obstructed, on the nearest land that is still open.
class WaitForRoomStrategy final : public IMapMigrationStrategy {
public:
    std::string_view Name() const override { return "wait_for_room"; }
    bool TryMigration(const EntityPtr& entity, MigrationBoard& board) override;
};

// The last resort: it stays.
class DontMoveStrategy final : public IMapMigrationStrategy {
public:
    std::string_view Name() const override { return "dont_move"; }
    bool TryMigration(const EntityPtr& entity, MigrationBoard& board) override;
};

// Removes the entity without any reward. In none of the service's lists.
class LockedAreaMigrationStrategy final : public IMapMigrationStrategy {
public:
    std::string_view Name() const override { return "locked_area"; }
    bool TryMigration(const EntityPtr& entity, MigrationBoard& board) override;
};

}  // namespace game
