/*
 * Replaces a group of items by the results of their merge. Process first settles the result's
 * config, the counts and the cells, and stops there if the cells don't suffice. Then it takes the
 * whole group off the map, lets the consumed items leave the board, creates the results, puts the
 * leftovers back and triggers MergeEvent. For results of one cell, results and leftovers draw in
 * turn from the same list of cells. Views aren't made here but queued in the game state.
 */
#include "board/merging/merge_command.h"

#include <algorithm>
#include <ranges>
#include <stdexcept>

#include "board/entities/entity_lists.h"
#include "board/merging/merge.h"
#include "board/merging/merge_service.h"
#include "board/merging/merge_system_settings.h"
#include "engine/math/vector_text.h"
#include "engine/records/define.h"
#include "engine/scene/object.h"
#include "engine/strings/format.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_provider.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/grid/map_direction.h"
#include "map/i_entity_map.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "save/sections/player_data.h"
#include "services/analytics/analytics_service.h"
#include "simulation/entities/board_door.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_creator.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"
#include "simulation/requests/view_requests.h"

DEFINE_RECORD(game::MergeCommand)

namespace game {

using namespace engine;

namespace {

constexpr std::string_view kMergeAction = "entities_merge";

// Keeps the last ones of the group, the dragged item first. A universal item is always used up.
Entities ChooseLeftovers(const Entities& group, int count) {
    Entities leftovers;
    // Walks from the back, where the dragged item is. With A, B, C and a universal item U dragged
    // last, a count of 1 skips U and keeps C. If too few ordinary items exist, fewer than `count`
    // are kept and the rest are consumed.
    for (const EntityPtr& entity : group | std::views::reverse) {
        if (std::ssize(leftovers) < count && entity->Type != EntityType::UniversalMerge) leftovers.push_back(entity);
    }
    return leftovers;
}

}  // namespace

std::string MergeCommand::FailureContext() const { return "MergeList: " + ListEntities(MergeList, ", "); }

Task<> MergeCommandHandler::Process(MergeCommand& command, const CommandContext&) {
    const Entities& group = command.MergeList;
    const GameEntityConfig& result = ResultOf(group);
    Vector2Int size{result.SizeX, result.SizeY};
    MergeCount count = _rule.CalculateEntityCount(static_cast<int>(group.size()), result.Id);
    std::vector<Vector2Int> cells = FindCells(command, size, count.Results);
    // Nothing on the board has changed yet, so the merge can still be given up by setting the flag
    // alone.
    if (std::ssize(cells) < count.Results) {
        _state.ClearMerge = true;
        co_return;
    }

    bool isBigMerge = count.Results > 1;
    ++(isBigMerge ? _player.Data->Merge5Made : _player.Data->Merge3Made);
    // The leftovers are taken off the map too, so that the cells of the whole group are free
    // before anything is placed.
    PullTogether(command, isBigMerge);

    Entities leftovers = ChooseLeftovers(group, count.Leftovers);
    Entities consumed = group;
    std::erase_if(consumed, [&](const EntityPtr& entity) { return std::ranges::count(leftovers, entity) > 0; });
    // Leftovers don't leave the board. They remain the same entities and only get a new cell and a
    // new view below.
    for (const EntityPtr& entity : consumed) LeaveBoard(_state, entity, std::nullopt);

    // The iterator runs on into the loop over the leftovers. Four items of one cell give one
    // result and one leftover: the result takes the cell nearest to the drop, the leftover the
    // second nearest.
    auto nextCell = cells.begin();
    Entities created;
    while (std::ssize(created) < count.Results) created.push_back(CreateResult(result.Id, *nextCell++, isBigMerge));
    bool areActive = std::ranges::all_of(created, &GameEntity::IsActive);
    _analytics.EntitiesCreatedHandler(result.Id, count.Results, areActive, kMergeAction, {});
    _analytics.EntitiesRemovedHandler(consumed, kMergeAction);

    for (const EntityPtr& leftover : leftovers) {
        // For larger results the list holds origins for results, not cells for leftovers, so each
        // leftover looks for its own place. This comes after the results are placed, so that they
        // already occupy their cells.
        Emerge(leftover, size == Vector2Int{1, 1} ? *nextCell++ : FindCellBeside(*leftover, command.MergePosition),
               false);
        _state.DirtyStates.Add(leftover, EntityDirtyState::Update);
    }
    // Comes last, so that listeners find the results on the board. They get the created entities,
    // not the leftovers.
    _events.Trigger<MergeEvent>(Merge(created));
}

// Everything that could fail is done here, before the board is changed.
const GameEntityConfig& MergeCommandHandler::ResultOf(const Entities& group) const {
    // Also guards the calls of front() below, which need a group that isn't empty.
    if (group.size() < kSmallestMerge)
        throw std::invalid_argument(Format("{0} items are too few to merge", group.size()));
    for (const EntityPtr& entity : group) {
        if (!IsOnBoard(_state, entity)) throw std::invalid_argument(Format("{0} has left the board", *entity));
    }
    // The first item decides the result, because the last one is the dragged item and may be a
    // universal item from another chain.
    const auto* result = _configs.Get<GameEntityConfig>(group.front()->Config->MergedID);
    if (!result) throw std::invalid_argument(Format("{0} merges into nothing", *group.front()));
    return *result;
}

// Results of one cell use the group's own cells, nearest to the drop first. Larger ones need the
// origins of free blocks. The list may be shorter than `results`, and the caller must check that.
std::vector<Vector2Int> MergeCommandHandler::FindCells(const MergeCommand& command, Vector2Int size,
                                                       int results) const {
    std::vector<Vector2Int> groupCells;
    for (const EntityPtr& entity : SortedByDistance(command.MergeList, command.MergePosition)) {
        groupCells.push_back(entity->Position());
    }
    if (size == Vector2Int{1, 1}) return groupCells;

    // The group still stands on the map at this point, so its cells must be named as free. Three
    // items give nine entries, and duplicates are kept.
    std::vector<Vector2Int> countedAsFree;
    for (Vector2Int cell : groupCells)
        countedAsFree.insert(countedAsFree.end(), {cell, cell + kCellLeft, cell + kCellDown});
    std::vector<Vector2Int> origins = _map.GetEmptyPositions(command.MergePosition, size, countedAsFree, results);
    // The found origins are used only if they suffice for all results. Otherwise they are dropped,
    // and the choice starts again from the group's cells.
    if (std::ssize(origins) >= results) return origins;

    // On a crowded board some results get no free cell. They wait on an occupied one until there is room.
    std::erase_if(groupCells, [&](Vector2Int cell) { return !CanSpawn(cell, size); });
    return groupCells;
}

bool MergeCommandHandler::CanSpawn(Vector2Int origin, Vector2Int size) const {
    // Existence is tested first, because the cell is fetched for the other two tests. Whether
    // something stands on the block is not asked.
    return CellBlock{origin, size}.All([this](Vector2Int cell) {
        return _map.IsCellExist(cell) && _map.GetCell(cell).IsAccessible && _map.GetCell(cell).Area.IsUnlocked();
    });
}

Vector2Int MergeCommandHandler::FindCellBeside(const GameEntity& leftover, Vector2Int dropCell) const {
    // If the map finds no free cell, the leftover's own position is used, so there is an answer
    // even on a full board.
    return _map.GetClosestEmptyCellIndex(dropCell, {}, leftover.Size()).value_or(leftover.Position());
}

void MergeCommandHandler::PullTogether(const MergeCommand& command, bool isBigMerge) {
    MergeDestroyMethod flight{_map.GetWorldPositionByCellIndex(command.MergePosition).value(), _settings.flyTime,
                              _settings.collapseTime, isBigMerge};
    for (const EntityPtr& entity : command.MergeList) {
        _map.RemoveObject(*entity);
        CenterVisual(*entity);
        WithdrawView(_state, entity, flight);
    }
}

EntityPtr MergeCommandHandler::CreateResult(const std::string& id, Vector2Int cell, bool isBigMerge) {
    EntityPtr entity = _creator.Create(id, cell.X, cell.Y);
    // The entity joins the board's lists before it gets its cell and its view in Emerge.
    EnterBoard(_state, entity, std::nullopt);
    Emerge(entity, cell, isBigMerge);
    return entity;
}

void MergeCommandHandler::Emerge(const EntityPtr& entity, Vector2Int cell, bool isBigMerge) {
    entity->SetPosition(cell);
    // Forced, because a refusal now would leave the entity without a cell and off every list.
    _map.PlaceObject(*entity, cell, true, true);
    // The spawn gets the same flyTime as the flight in PullTogether, so that the timing of both
    // rests on one setting.
    _state.ViewsToSpawn.push_back({entity, EmergeSpawnMethod{_settings.flyTime, _settings.emergeTime, isBigMerge}});
}

}  // namespace game
