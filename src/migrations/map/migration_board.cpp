/*
 * Gives the strategies one set of operations on the board, and a search for the closest suitable
 * block. Each operation pairs the change on the map with the matching entries in the game state,
 * so the two must not be changed separately. Entities that become rewards are gathered in one
 * reward object, which is created on first use and shared by all strategies until the service
 * resets the pass. The methods that change the board don't check whether the target is free;
 * callers search and clear first.
 */
#include "migrations/map/migration_board.h"

#include <algorithm>

#include "economy/reward_objects/i_reward_object_service.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "map/place_or_wait.h"
#include "simulation/entities/board_door.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/rewards/reward_object.h"

namespace game {

using namespace engine;

// A stub only counts as simple while it is active.
bool IsSimpleEntity(const GameEntity& entity) {
    if (entity.Type == EntityType::Stub) return entity.IsActive;
    return entity.Type == EntityType::Collectable || entity.Type == EntityType::AutoCollectable;
}

// Types outside the list are complex, so a new type is protected from becoming a reward until it
// is added. This isn't the opposite of IsSimpleEntity: a Booster is neither simple nor complex.
bool IsComplexEntity(const GameEntity& entity) {
    using enum EntityType;
    static constexpr EntityType kPlain[] = {Stub,          Collectable,       UniversalMerge, Booster,
                                            Animal,        AutoCollectable,   Goods,          Tool,
                                            AuxiliaryTool, TwistedHealingItem};
    return std::ranges::count(kPlain, entity.Type) == 0;
}

MigrationBoard::MigrationBoard(IEntityMap& map, GameState& gameState, IRewardObjectService& rewardObjects,
                               IObsoleteEntitiesService& obsolete)
    : Map(map), _gameState(gameState), _rewardObjects(rewardObjects), _obsolete(obsolete) {}

std::optional<CellBlock> MigrationBoard::FindClosestBlock(CellBlock from, CellTest test) const {
    return FindClosestBlock(from, test, [](CellBlock) { return true; });
}

std::optional<CellBlock> MigrationBoard::FindClosestBlock(CellBlock from, CellTest test,
                                                          FunctionRef<bool(CellBlock)> accept) const {
    // Missing and closed cells fail whatever the test says. So does an object that isn't an
    // entity, because passing null for it would make the cell look empty.
    auto passes = [&](Vector2Int cell) {
        if (!Map.IsCellExist(cell) || !Map.GetCell(cell).IsOpen()) return false;
        IMapObject* object = Map.GetObjectOnCell(cell);
        return object ? object->AsEntity() && test(object->AsEntity()) : test(nullptr);
    };
    // The search offers one origin at a time, and the block extends from there with the size of
    // the entity. The cheap check of the origin comes first, and accept runs last, only for blocks
    // in which each cell has passed.
    auto qualifies = [&](const LevelCell& origin) {
        const GameEntity* entity = origin.Entity();
        if (entity && !(entity->IsOneCell() && IsEntityMovable(*entity))) return false;
        CellBlock block{origin.Position(), from.Size};
        return block.All(passes) && accept(block);
    };
    // If the grid has become smaller, a search that starts far outside would never reach it. The limit is for damaged
    // saves with very high numbers.
    constexpr int kWidest = 1000;
    // Negative coordinates become 0. The loops then walk back along the row and the column at 0
    // until they meet a cell. With 30 cells in that row, a saved X of 5000 is first cut to 1000
    // and then lowered to 29.
    Vector2Int start{std::clamp(from.Origin.X, 0, kWidest), std::clamp(from.Origin.Y, 0, kWidest)};
    while (start.X > 0 && !Map.IsCellExist({start.X, 0})) --start.X;
    while (start.Y > 0 && !Map.IsCellExist({0, start.Y})) --start.Y;

    std::optional<Vector2Int> origin = Map.GetClosestCellIndex(start, {}, qualifies);
    return origin ? std::optional(CellBlock{*origin, from.Size}) : std::nullopt;
}

Vector2 MigrationBoard::WorldPositionOf(const GameEntity& entity) const {
    return Map.GetWorldPositionByCellIndex(entity.Position()).value().XY();
}

void MigrationBoard::AddToRewardObject(const std::string& id, Vector2 spawnPosition) {
    // The object is queued for spawning once, together with its creation. Later rewards reach it
    // through the same pointer.
    if (!DisplacedRewardObject) {
        DisplacedRewardObject = _rewardObjects.Create({}, "map_migration", RewardViewType::UFO);
        _gameState.RewardObjects.push_back(DisplacedRewardObject);
        // A zero vector is the default argument and means that no position was given.
        if (spawnPosition == Vector2{}) spawnPosition = DisplacedRewardObject->Position();
        _gameState.RewardsToSpawn.push_back(
            {.Object = DisplacedRewardObject, .Method = SpawnAtPositionMethod{spawnPosition}, .IsInitial = true});
    }
    RewardEntries& rewards = DisplacedRewardObject->Rewards;
    // Equal ids share one entry: adding A, A and B gives A with an amount of 2 and B with 1.
    auto entry = std::ranges::find(rewards, id, &RewardEntry::ResourceID);
    if (entry == rewards.end()) {
        rewards.emplace_back(id, 1);
    } else {
        ++entry->Amount;
    }
}

void MigrationBoard::DiscardEntity(const EntityPtr& entity) {
    _gameState.DirtyStates.Add(entity, EntityDirtyState::Remove);
}

void MigrationBoard::RemoveEntityFromStates(const EntityPtr& entity) {
    Map.RemoveObject(*entity);
    entity->SetPosition({});
    LeaveBoard(_gameState, entity, InstantDestroyMethod{});
    // The obsolete service must also drop the entity, as it is no longer on the board.
    _obsolete.Forget(*entity);
}

void MigrationBoard::ClearCell(Vector2Int cell) {
    EntityPtr entity = Map.GetEntityOnCell(cell);
    // Callers may pass every cell of a block without checking it; an empty one changes nothing and
    // gives no reward.
    if (!entity) return;
    RemoveEntityFromStates(entity);
    AddToRewardObject(entity->Id());
}

void MigrationBoard::AddEntityToStates(const EntityPtr& entity, Vector2Int cell) {
    entity->SetPosition(cell);
    Map.PlaceObject(*entity, cell, true, false);
    // The entity is new to the game state, so it has to enter it, with a spawn request.
    // ShiftEntity can leave that out, because its entity is already there.
    EnterBoard(_gameState, entity, InstantSpawnMethod{}, EntityDirtyState::Update);
}

void MigrationBoard::ShiftEntity(const EntityPtr& entity, Vector2Int cell) {
    Map.RemoveObject(*entity);
    entity->SetPosition(cell);
    Map.PlaceObject(*entity, cell, true, false);
    // The new cell only has to be marked for saving. No move is queued, since there is no view to
    // animate yet.
    _gameState.DirtyStates.Add(entity, EntityDirtyState::Update);
}

void MigrationBoard::MoveEntity(const EntityPtr& entity, Vector2Int cell) {
    Map.PlaceObject(*entity, cell, false, false);
    // This comes after the placement, because ShowMove takes the target from the entity's own
    // position.
    ShowMove(entity);
}

void MigrationBoard::WaitForRoom(const EntityPtr& entity) {
    Map.RemoveObject(*entity);
    // The entity is taken off the map first, so that it doesn't occupy cells while a place is
    // sought for it.
    PlaceOrWait(Map, *entity);
    ShowMove(entity);
}

void MigrationBoard::ShowMove(const EntityPtr& entity) {
    Vector3 position = Map.GetWorldPositionByCellIndex(entity->Position()).value();
    _gameState.DirtyStates.Add(entity, EntityDirtyState::Update);
    // Only the latest move of an entity may remain in the queue. If it is moved twice before the
    // views are updated, its view goes straight to the second cell. Requests of other kinds are
    // kept.
    std::erase_if(_gameState.ViewsToUpdate, [&entity](const ViewUpdateRequest& request) {
        return request.Entity == entity && std::holds_alternative<MoveToPositionUpdateMethod>(request.UpdateMethod);
    });
    _gameState.ViewsToUpdate.push_back({entity, MoveToPositionUpdateMethod{position}});
}

}  // namespace game
