/*
 * Brings entities to the board, removes them and moves the camera to them, driven by text typed
 * into the debug menu. Items travel as rewards: they are collected into a list, wrapped in a
 * reward object and queued in GameState for spawning, while a house is created and put on the map
 * directly. Every removal ends in RemoveEntity, which keeps an entity that a super worker task
 * still uses and otherwise takes it off the map before it leaves the board. A lookup that finds
 * nothing is logged.
 */
#include "debug/cheats/entity_cheats.h"

#include <ranges>

#include "board/chains/entity_chain_service.h"
#include "board/entities/entity_lists.h"
#include "board/tools/i_removable_entities.h"
#include "debug/cheats/cheat_content_settings.h"
#include "debug/cheats/cheat_conventions.h"
#include "economy/reward_objects/i_reward_object_service.h"
#include "economy/rewards/reward_processor.h"
#include "engine/log/log.h"
#include "engine/scene/object.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "features/progression/items_book/item_book_service.h"
#include "framework/utils/random_choice.h"
#include "map/camera/camera_movement_processor.h"
#include "map/camera/camera_root.h"
#include "map/i_entity_map.h"
#include "save/config/entities/building_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/chain_configs.h"
#include "save/game_state/i_game_state_loader.h"
#include "save/game_state/persistent_game_state_data.h"
#include "save/sections/items_book_data.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/board_door.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_creator.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/workers/super_worker_task.h"

namespace game {

using namespace engine;

void EntityCheats::Describe(CheatPage<EntityCheats>& page) {
    page.Operation("Add entity by UFO", &EntityCheats::AddEntityByUFO, {{"entityIDs"}});
    page.Operation("Add entity by Airship", &EntityCheats::AddEntityByAirship, {{"entityIDs"}});
    page.Operation("Add chain", &EntityCheats::AddChain, {{"chainId"}});
    page.Operation("Remove removable entities", &EntityCheats::RemoveRemovable);
    page.Operation("Remove at positions", &EntityCheats::RemoveAtPositions, {{"input"}});
    page.Switch("Toggle remove all", &EntityCheats::_removeAllOn, &EntityCheats::OnRemoveAllToggleChange);
    page.Operation("Remove nessie", &EntityCheats::RemoveNessie);
    page.Operation("Remove all (not recommended)", &EntityCheats::RemoveAll);
    page.Operation("Explore all items book items", &EntityCheats::ExploreAllItemsBookItems);
    page.Operation("Spawn house", &EntityCheats::SpawnHouse, {{"houseId"}});
    page.Operation("Entity info at positions", &EntityCheats::GetInfoAtPositions, {{"input"}});
    page.Operation("Move to entity by index", &EntityCheats::MoveToEntityByIndex, {{"viewObjectName"}});
    page.Operation("Move to entity by ID", &EntityCheats::MoveToEntityById, {{"entityId"}});
    page.Operation("Move to cell", &EntityCheats::MoveToCell, {{"x"}, {"y"}});
}

// ---- bringing

void EntityCheats::AddEntityByAirship(const std::string& entityIDs) {
    // Each piece gets its own AddEntity call, so "berry_1:3;chest_1" makes two calls here, whereas
    // the UFO variant passes the whole string in one.
    for (const std::string& entry : Split(entityIDs, ';')) AddEntity(entry, RewardViewType::Airship);
}

void EntityCheats::AddEntity(std::string_view entityIDs, RewardViewType viewType) {
    std::vector<std::string> entries = Split(entityIDs, ';');
    RewardEntries items;
    // Goes from the last entry to the first, so "berry_1;chest_1" is delivered in the order
    // chest_1, berry_1.
    for (const std::string& entry : entries | std::views::reverse) {
        RewardEntry item = ParseCheatEntry(entry);
        // The id is processed before the lookup, so the config check, the error message and the
        // delivered item all use the processed id and not the typed one.
        item.ResourceID = Service<RewardProcessor>().PreProcessRewards(item.ResourceID);
        // An id without an entity config is logged and left out, while the other entries are still
        // delivered. If none remain, Deliver gets an empty list and does nothing.
        if (Service<IConfigManager>().Get<GameEntityConfig>(item.ResourceID)) {
            items.push_back(item);
        } else {
            LogError("Entity with id " + item.ResourceID + " not found");
        }
    }
    Deliver(std::move(items), viewType);
}

void EntityCheats::AddChain(const std::string& chainId) {
    const EntityChainService& chains = Service<EntityChainService>();
    const EntityChain* chain = chains.GetChain(chainId);
    // Tried only when no chain has this id, so a chain id wins over an equal entity id.
    if (!chain) chain = chains.GetChainOfEntity(chainId);
    if (!chain) return LogError("Chain with id " + chainId + " not found");

    RewardEntries items;
    // One of each, in the order of the config. Dropping the final stage below relies on that
    // order.
    for (const std::string& id : chain->Config->Entities) items.emplace_back(id, 1);
    // The last item of these chains must be earned by playing.
    bool hasFinalStage = chain->Type == EntityType::Character || chain->Type == EntityType::House;
    // A house chain of a, b, c delivers a and b. A chain with a single entity leaves an empty
    // list, which Deliver ignores. The check for empty is needed because pop_back on an empty
    // vector is undefined.
    if (hasFinalStage && !items.empty()) items.pop_back();
    Deliver(std::move(items), RewardViewType::UFO);
}

// Common end of all reward deliveries. Returning early on an empty list keeps reward objects with
// nothing in them out of the state.
void EntityCheats::Deliver(RewardEntries items, RewardViewType viewType) {
    if (items.empty()) return;
    auto object = Service<IRewardObjectService>().Create(std::move(items), kCheatsAction, viewType);
    GameState& state = Service<GameState>();
    // The object goes into two lists: RewardObjects holds it as part of the state, and
    // RewardsToSpawn asks for it to appear at the centre of the screen.
    state.RewardObjects.push_back(object);
    state.RewardsToSpawn.push_back({.Object = object, .Method = ScreenCenterSpawnMethod{}, .IsForced = true});
}

// Puts a finished house on the board without a reward object, so nothing has to be collected or
// built first.
void EntityCheats::SpawnHouse(const std::string& houseId) {
    constexpr int kAllParts = 4;
    if (!Service<IConfigManager>().Get<HouseConfig>(houseId)) return LogError("Not found house " + houseId);
    IMap& map = Service<IMap>();
    // The place is looked for before the house is created, so a full board ends with an error and
    // not with a house that has no cell. Only the first place found is used.
    std::vector<Vector2Int> places = map.GetEmptyPositions({0, 0}, {2, 2}, {}, 1);
    if (places.empty()) return LogError("Can't find place for House " + houseId);

    EntityPtr house = Service<IEntityCreator>().Create(houseId, places[0].X, places[0].Y);
    // The house is made active and complete before it is placed and enters the board, so those
    // steps already see it as built.
    house->IsActive = true;
    house->Get<HouseComponent>().ElementCount = kAllParts;
    house->Get<HouseComponent>().IsBuilt = true;
    // The map gets the house first and the state second. RemoveEntity likewise deals with the map
    // before the board.
    map.PlaceObject(*house, places[0], false, false);
    GameState& state = Service<GameState>();
    EnterBoard(state, house, EmergeSpawnMethod{.Duration = 0.5f});
}

void EntityCheats::ExploreAllItemsBookItems() {
    const ItemBookService& books = Service<ItemBookService>();
    for (const ItemsBookConfig* book : books.BookConfigs) {
        for (const EntityChainConfig* chain : books.BookChains(*book)) {
            // Works id by id, so an entity that belongs to several of these chains is passed to
            // the service more than once.
            for (const std::string& id : chain->Entities) Service<EntityChainService>().AddExploredEntity(id);
        }
    }
}

// ---- removing

void EntityCheats::RemoveRemovable() {
    // The ids are fetched once, before the first removal, so the selection doesn't shift while
    // entities disappear. An entity must have one of these ids and also be available.
    std::vector<std::string> ids = Service<IRemovableEntities>().GetRemovableEntitiesIds();
    RemoveShown(
        [&](const GameEntity& entity) { return entity.IsAvailable() && std::ranges::count(ids, entity.Id()) > 0; });
}

// Accepts entities whether they are available or not. Those without a view, and those busy with a
// super worker, still stay because of the checks in RemoveShown and RemoveEntity.
void EntityCheats::RemoveAll() {
    RemoveShown([](const GameEntity&) { return true; });
}

void EntityCheats::RemoveAtPositions(const std::string& input) {
    const IMap& map = Service<IMap>();
    for (Vector2Int cell : ParseCheatCells(input, map)) {
        // The cell is looked up anew for each entry, so the result reflects the removals made for
        // earlier cells. Empty cells and entities without a view are passed over.
        if (EntityPtr entity = map.GetEntityOnCell(cell); entity && entity->View) RemoveEntity(entity);
    }
}

void EntityCheats::OnRemoveAllToggleChange() { Service<IRemovableEntities>().SetDebugRemoveAll(_removeAllOn.IsOn); }

void EntityCheats::RemoveNessie() {
    const std::string& id = Service<CheatContentSettings>().SpecialCharacterId;
    EntityPtr character = FirstWithId(Service<GameState>(), id);
    if (!character) return LogError("Can't find nessie");
    // Disappears more slowly than with the default duration of 0.5.
    RemoveEntity(character, 1);
    // The items book data is separate from the board, so the explored records of this id are
    // erased here as well.
    std::erase_if(Service<ItemsBookDataProvider>().Data->ExploredEntities,
                  [&](const ExploredEntityData& explored) { return explored.Id == id; });
}

void EntityCheats::RemoveShown(FunctionRef<bool(const GameEntity&)> fits) {
    // Loops over a copy of the list, since removing entities changes the state's own list and
    // could invalidate the iteration.
    for (const EntityPtr& entity : Entities(Service<GameState>().Entities)) {
        if (entity->View && fits(*entity)) RemoveEntity(entity);
    }
}

void EntityCheats::RemoveEntity(const EntityPtr& entity, float duration) {
    GameState& state = Service<GameState>();
    // The task of a super worker needs him and his target until it has ended.
    auto holdsIt = [&](const auto& task) { return task->WorkerEntity == entity || task->TargetEntity == entity; };
    // One task that names the entity as worker or as target is enough to keep it. The note tells
    // the user why it is still there.
    if (std::ranges::any_of(state.SuperWorkerTasks, holdsIt)) return Note(Format("{0} is busy, and stays", *entity));

    Service<IMap>().RemoveObject(*entity);
    LeaveBoard(state, entity, DisappearDestroyMethod{.Duration = duration});
}

// ---- finding

void EntityCheats::GetInfoAtPositions(const std::string& input) {
    // Prints three views of each cell side by side: what the map has there, what the live state
    // has and what the saved state has. A difference between them shows where they have drifted
    // apart.
    const IMap& map = Service<IMap>();
    const PersistentGameStateData* record = Service<IGameStateLoader>().LevelData();
    for (Vector2Int cell : ParseCheatCells(input, map)) {
        std::vector<std::string> live, saved;
        for (const EntityPtr& entity : Service<GameState>().Entities) {
            // Compares the entity's own position, so an entity is listed only under that one cell.
            if (entity->Position() == cell) live.push_back(entity->ToText());
        }
        // Without level data the span is empty, so the saved part of the note stays blank and the
        // other two are still printed.
        for (const auto& data : record ? std::span(record->Entities) : std::span<const PersistentGameEntityData>()) {
            if (Vector2Int{data.X, data.Y} == cell) saved.push_back(data.ToText());
        }
        EntityPtr standing = map.GetEntityOnCell(cell);
        Note(Format("At pos {0}:{1}: Cell - {2}. At state: {3}. Saved state: {4}", cell.X, cell.Y,
                    standing ? standing->ToText() : "", Join(live, ";"), Join(saved, ";")));
    }
}

void EntityCheats::MoveToEntityByIndex(const std::string& viewObjectName) {
    std::vector<std::string> parts = Split(viewObjectName, ' ');
    // "Entity: girl_building_1 69 (Stub)" splits at the spaces into four parts, and parts[2] is
    // the index 69. The id in parts[1] isn't compared with the entity found.
    if (parts.size() != 4)
        return LogError("Wrong format. Expected [Entity: girl_building_1 69 (Stub)]. Received [" + viewObjectName +
                        "]");
    std::optional<int> index = ParseNumber<int>(parts[2]);
    if (!index) return LogError("Couldn't parse " + parts[2]);

    const Entities& entities = Service<GameState>().Entities;
    auto found = std::ranges::find(entities, *index, &GameEntity::Index);
    if (found == entities.end()) return LogError(Format("Not found entity with index {0}", *index));
    MoveCamera((*found)->View->Owner().Position());
}

void EntityCheats::MoveToEntityById(const std::string& entityId) {
    // A copy, because the filter below erases from it and must not touch the state's own list.
    Entities candidates = Service<GameState>().Entities;
    std::erase_if(candidates,
                  [&](const EntityPtr& entity) { return entity->Id() != entityId || !entity->IsAvailable(); });
    // With several available entities of this id, any one of them may be chosen. The pointer
    // refers into candidates, and is null when the filter left nothing.
    const EntityPtr* chosen = PickAny(candidates);
    if (!chosen) return LogError("Not found entity with id " + entityId);
    MoveCamera((*chosen)->View->Owner().Position());
}

void EntityCheats::MoveToCell(int x, int y) {
    // A cell that the map doesn't have gives no position, and the camera stays where it is.
    std::optional<Vector3> position = Service<IMap>().GetWorldPositionByCellIndex({x, y});
    if (!position) return LogError(Format("Not found cell {0}:{1}", x, y));
    MoveCamera(*position);
}

void EntityCheats::MoveCamera(Vector3 position) {
    CameraRoot& camera = Service<CameraRoot>();
    camera.Owner().SetPosition(position);
    // Without the reset, movement left over from an earlier drag could carry the camera away from
    // the new position.
    camera.MovementProcessor->ResetInertiaTarget();
}

}  // namespace game
