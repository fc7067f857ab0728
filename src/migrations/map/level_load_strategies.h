#pragma once

#include "migrations/map/i_map_migration_strategy.h"

// Strategies for an entity that has lost its place while a level is loaded. It is neither on the map nor in the game
// state yet.
namespace game {

// Puts the entity on the nearest empty cell.
class SimpleEmptyCellStrategy final : public IMapMigrationStrategy {
public:
    std::string_view Name() const override { return "regular_empty_cell"; }
    bool TryMigration(const EntityPtr& entity, MigrationBoard& board) override;
};

// A simple entity becomes a reward.
class SimpleToRewardObjectStrategy final : public IMapMigrationStrategy {
public:
    std::string_view Name() const override { return "simple_to_reward_object"; }
    bool TryMigration(const EntityPtr& entity, MigrationBoard& board) override;
};

// The entity takes the place of the nearest simple entity, which becomes a reward.
class ReplaceSimpleStrategy final : public IMapMigrationStrategy {
public:
    std::string_view Name() const override { return "replace_simple"; }
    bool TryMigration(const EntityPtr& entity, MigrationBoard& board) override;
};

// Puts the entity on the nearest empty block.
class BigToEmptyStrategy final : public IMapMigrationStrategy {
public:
    std::string_view Name() const override { return "big_to_empty_position"; }
    bool TryMigration(const EntityPtr& entity, MigrationBoard& board) override;
};

// Puts the entity on the nearest block on which there are only simple entities. These become rewards.
class BigToSimplePositionStrategy final : public IMapMigrationStrategy {
public:
    std::string_view Name() const override { return "big_to_simple_position"; }
    bool TryMigration(const EntityPtr& entity, MigrationBoard& board) override;
};

// The same, but there may also be small movable entities, which are moved away.
class BigToMovablePositionStrategy final : public IMapMigrationStrategy {
public:
    std::string_view Name() const override { return "big_to_movable"; }
    bool TryMigration(const EntityPtr& entity, MigrationBoard& board) override;
};

}  // namespace game
