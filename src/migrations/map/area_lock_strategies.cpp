/*
 * Deals with entities that are still on the map when their area gets locked. Each strategy checks
 * its conditions first and returns false before it has changed anything, so that the service can
 * try the next one in its list. Those that accept do their work through the MigrationBoard, which
 * keeps the map and the game state in step. Only the obsolete strategy also edits saved data of
 * its own, the list of obsolete records.
 */
#include "migrations/map/area_lock_strategies.h"

#include <algorithm>

#include "economy/rewards/reward_processor.h"
#include "engine/strings/format.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "migrations/map/migration_board.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/reward_configs.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/obsolete_data.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

namespace {

// A reward keeps little more than an id and an amount, so an inactive, complex or immovable entity
// is refused and left to the later strategies.
bool CanBecomeReward(const GameEntity& entity) {
    return entity.IsActive && !IsComplexEntity(entity) && IsEntityMovable(entity);
}

// The test decides which cells count as free. With IsNothing the clearing loop finds nothing to
// remove; with IsNothingOrSimple it turns the simple entities into rewards. The search comes
// before any change, so a failed one leaves the board as it was.
bool MoveToClosestBlock(const EntityPtr& entity, MigrationBoard& board, MigrationBoard::CellTest test) {
    if (!IsEntityMovable(*entity)) return false;
    std::optional<CellBlock> block = board.FindClosestBlock(entity->Block(), test);
    if (!block) return false;
    // The cells must be emptied before the entity is placed on them.
    for (Vector2Int cell : *block) board.ClearCell(cell);
    board.MoveEntity(entity, block->Origin);
    return true;
}

}  // namespace

MoveObsoleteToRewardObjectStrategy::MoveObsoleteToRewardObjectStrategy(IObsoleteEntitiesService& obsoleteEntities,
                                                                       ObsoleteDataProvider& obsoleteData,
                                                                       MapLevelDataProvider& mapLevel,
                                                                       IConfigManager& configs,
                                                                       RewardProcessor& rewardProcessor)
    : _obsoleteEntities(obsoleteEntities),
      _obsoleteData(obsoleteData),
      _mapLevel(mapLevel),
      _configs(configs),
      _rewardProcessor(rewardProcessor) {}

bool MoveObsoleteToRewardObjectStrategy::TryMigration(const EntityPtr& entity, MigrationBoard& board) {
    if (!CanBecomeReward(*entity) || !_obsoleteEntities.IsEntityObsolete(*entity)) return false;
    std::vector<ObsoleteEntityData>& records = _obsoleteData.Data->ObsoleteEntities;
    // A record belongs to one level, so the index alone isn't enough: the same index with another
    // LevelId is not a match.
    auto record = std::ranges::find_if(records, [&](const ObsoleteEntityData& candidate) {
        return candidate.Index == entity->Index && candidate.LevelId == _mapLevel.Data->LevelId;
    });
    // Entities that are obsolete because of their id have no record.
    if (record == records.end()) return false;
    // This is looked up before the record is erased. If the config is missing, the exception
    // leaves the record in place, and Resolve reports it as a failed migration.
    const auto* replacement = _configs.Get<RewardUnitConfig>(entity->Config->ReplaceObsoleteReward);
    if (!replacement) throw std::out_of_range(Format("{0} has no reward to replace it", entity->Id()));

    // The rewards are copied out, because erasing the record destroys it and invalidates the
    // iterator. Null entries are dropped.
    RewardEntries rewards;
    for (const auto& reward : record->Rewards) {
        if (reward) rewards.push_back(*reward);
    }
    records.erase(record);
    RewardEntryUtils::PopulateList(rewards, replacement->Items, replacement->TotalCounts);
    _rewardProcessor.PreProcessRewards(rewards);
    for (const RewardEntry& reward : rewards)
        board.AddToRewardObject(reward.ResourceID, board.WorldPositionOf(*entity));
    return true;
}

bool MoveSimpleToRewardObjectStrategy::TryMigration(const EntityPtr& entity, MigrationBoard& board) {
    if (!CanBecomeReward(*entity)) return false;
    board.AddToRewardObject(entity->Id(), board.WorldPositionOf(*entity));
    return true;
}

bool MoveToEmptyCellStrategy::TryMigration(const EntityPtr& entity, MigrationBoard& board) {
    return MoveToClosestBlock(entity, board, IsNothing);
}

bool MoveToSimpleStrategy::TryMigration(const EntityPtr& entity, MigrationBoard& board) {
    return MoveToClosestBlock(entity, board, IsNothingOrSimple);
}

bool WaitForRoomStrategy::TryMigration(const EntityPtr& entity, MigrationBoard& board) {
    // An immovable entity is declined here, and falls to DontMoveStrategy, which accepts anything
    // and so ends the list.
    if (!IsEntityMovable(*entity)) return false;
    board.WaitForRoom(entity);
    return true;
}

bool DontMoveStrategy::TryMigration(const EntityPtr&, MigrationBoard&) { return true; }

bool LockedAreaMigrationStrategy::TryMigration(const EntityPtr& entity, MigrationBoard& board) {
    const LevelCell& cell = board.Map.GetCell(entity->Position());
    // Only the cell at the entity's position is examined, also for an entity that covers several
    // cells.
    if (!cell.MapObject() || cell.Area.IsUnlocked()) return false;
    board.RemoveEntityFromStates(entity);
    return true;
}

}  // namespace game
