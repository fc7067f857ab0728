/*
 * Finds room for entities that lost their place while a level was loaded. Most strategies search
 * for the closest block of the entity's size with a cell test, turn what stands there into
 * rewards, and then put the entity on it. They differ mainly in how much the test tolerates, from
 * empty cells up to small entities that can be shifted aside. Nothing is changed until a suitable
 * block is known, so a strategy that returns false leaves the board ready for the next.
 */
#include "migrations/map/level_load_strategies.h"

#include <algorithm>

#include "map/i_entity_map.h"
#include "migrations/map/migration_board.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

namespace {

// Y is the outer loop, X the inner one. This is also the order of the rewards.
std::vector<Vector2Int> CellsByColumn(CellBlock block) {
    std::vector<Vector2Int> cells;
    // The block has its sides swapped, and each offset is swapped back. For a size of 2 by 3 it is
    // 3 by 2, and the cells come out as (0,0), (1,0), (0,1), (1,1), (0,2), (1,2).
    for (Vector2Int offset : CellBlock{{}, {block.Size.Y, block.Size.X}}) {
        cells.push_back(block.Origin + Vector2Int{offset.Y, offset.X});
    }
    return cells;
}

bool TakeClosestBlock(const EntityPtr& entity, MigrationBoard& board, MigrationBoard::CellTest test) {
    std::optional<CellBlock> block = board.FindClosestBlock(entity->Block(), test);
    if (!block) return false;
    for (Vector2Int cell : CellsByColumn(*block)) board.ClearCell(cell);
    board.AddEntityToStates(entity, block->Origin);
    return true;
}

// The first test already accepts null, so the entity can be dereferenced after it.
bool CanMakeWay(const GameEntity* entity) {
    return IsNothingOrSimple(entity) || (entity->IsOneCell() && IsEntityMovable(*entity));
}

// For each entity in the block that must move, a cell outside the block. Empty when there aren't enough.
std::optional<std::vector<Vector2Int>> FindRefuges(const MigrationBoard& board, CellBlock block, Vector2Int near) {
    std::vector<Vector2Int> refuges;
    // A refuge inside the block would be overwritten by the new entity, and one that is already in
    // the list would receive two entities.
    auto isUnclaimed = [&](CellBlock cell) {
        return !block.Contains(cell.Origin) && std::ranges::count(refuges, cell.Origin) == 0;
    };
    for (Vector2Int cell : block) {
        if (IsNothingOrSimple(board.Map.GetEntityOnCell(cell).get())) continue;
        std::optional<CellBlock> refuge = board.FindClosestBlock({near}, IsNothingOrSimple, isUnclaimed);
        if (!refuge) return std::nullopt;
        refuges.push_back(refuge->Origin);
    }
    return refuges;
}

}  // namespace

bool SimpleEmptyCellStrategy::TryMigration(const EntityPtr& entity, MigrationBoard& board) {
    return TakeClosestBlock(entity, board, IsNothing);
}

bool SimpleToRewardObjectStrategy::TryMigration(const EntityPtr& entity, MigrationBoard& board) {
    if (!IsSimpleEntity(*entity)) return false;
    // No position is passed, as the entity isn't on the map. For the same reason only its saved
    // record has to be discarded.
    board.AddToRewardObject(entity->Id());
    board.DiscardEntity(entity);
    return true;
}

bool ReplaceSimpleStrategy::TryMigration(const EntityPtr& entity, MigrationBoard& board) {
    // Empty cells are refused, unlike with IsNothingOrSimple, so this always costs at least one
    // simple entity.
    return TakeClosestBlock(entity, board, [](const GameEntity* other) { return other && IsSimpleEntity(*other); });
}

bool BigToEmptyStrategy::TryMigration(const EntityPtr& entity, MigrationBoard& board) {
    return TakeClosestBlock(entity, board, IsNothing);
}

bool BigToSimplePositionStrategy::TryMigration(const EntityPtr& entity, MigrationBoard& board) {
    return TakeClosestBlock(entity, board, IsNothingOrSimple);
}

bool BigToMovablePositionStrategy::TryMigration(const EntityPtr& entity, MigrationBoard& board) {
    std::optional<std::vector<Vector2Int>> refuges;
    // Each candidate overwrites the refuges, so the list used below belongs to the last block
    // examined, which must be the accepted one.
    std::optional<CellBlock> block = board.FindClosestBlock(entity->Block(), CanMakeWay, [&](CellBlock candidate) {
        refuges = FindRefuges(board, candidate, entity->Position());
        return refuges.has_value();
    });
    if (!block) return false;

    size_t next = 0;
    for (Vector2Int cell : CellsByColumn(*block)) {
        EntityPtr other = board.Map.GetEntityOnCell(cell);
        if (IsNothingOrSimple(other.get())) {
            board.ClearCell(cell);
            continue;
        }
        // FindRefuges walks the block in another order, but that doesn't matter: the counts are
        // equal, and each entity here covers one cell, so any refuge fits. With two entities to
        // move, the first one met takes refuge 0 and the second refuge 1.
        Vector2Int refuge = refuges->at(next++);
        // The refuge may hold a simple entity, which becomes a reward before the other one moves
        // in.
        board.ClearCell(refuge);
        board.ShiftEntity(other, refuge);
    }
    board.AddEntityToStates(entity, block->Origin);
    return true;
}

}  // namespace game
