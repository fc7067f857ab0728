/*
 * Carries out a sort by going through the planner's places in order and moving each item to its
 * own. The map and the positions change at once, while the views get a queued request to move
 * there over the sort's duration.
 */
#include "board/sorting/commands/sort_command.h"

#include "board/sorting/entity_sorting_utilities.h"
#include "board/sorting/sort_settings.h"
#include "engine/records/define.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "map/place_or_wait.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"

DEFINE_RECORD(game::SortCommand)

namespace game {

using namespace engine;

Task<> SortCommandHandler::Process(SortCommand& command, const CommandContext&) {
    for (const SortingData& place : _planner.GetSortingPositions(*command.Target, command.RelevantEntities)) {
        const EntityPtr& item = place.Entity;
        // A place has no item if the planner could not fill it, and an item that is already there
        // needs no move.
        if (!item || item->Position() == place.TargetPosition) continue;

        Vector2Int left = item->Position();
        GameEntity* standing = _map.GetCell(place.TargetPosition).Entity();
        EntityPtr occupant = standing && standing != item.get() ? standing->Shared() : nullptr;
        // Both are lifted before either is put down, so they can trade cells. With the item on A,
        // the occupant on B and no SwapPosition, the item ends on B and the occupant on A.
        if (occupant) _map.RemoveObject(*occupant);
        _map.RemoveObject(*item);
        PutDown(item, place.TargetPosition);
        if (occupant) PutDown(occupant, place.SwapPosition.value_or(left));
    }
    co_return;
}

void SortCommandHandler::PutDown(const EntityPtr& entity, Vector2Int cell) {
    entity->SetPosition(cell);
    PlaceOrWait(_map, *entity);
    _state.DirtyStates.Add(entity, EntityDirtyState::Update);

    Vector3 position = _map.GetWorldPositionByCellIndex(entity->Position()).value();
    // Drops older requests for this entity, so that only the move to its latest position remains.
    std::erase_if(_state.ViewsToUpdate, [&](const ViewUpdateRequest& request) { return request.Entity == entity; });
    _state.ViewsToUpdate.push_back({entity, MoveToPositionUpdateMethod{position, _settings.SortAnimationDuration}});
}

}  // namespace game
