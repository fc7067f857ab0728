/*
 * Process first checks the whole move with CanMove, which changes nothing, and only then touches
 * the map. An entity in the way either swaps with the moved one, which ends the command, or is
 * pushed to a free cell. Each entity is taken off the map before Place puts it down again, and
 * Place also marks it as changed in the game state. Tweens of the pushed views are kept until the
 * next move finishes them.
 */
#include "board/moving/move_command.h"

#include <cstdlib>
#include <stdexcept>
#include <utility>

#include "board/moving/move_system_settings.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_provider.h"
#include "map/i_entity_map.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"

DEFINE_RECORD(game::MoveCommand)

namespace game {

using namespace engine;

std::string MoveCommand::FailureContext() const { return Entity ? Entity->ToText() : "NULL_ENTITY"; }

Task<> MoveCommandHandler::Process(MoveCommand& command, const CommandContext&) {
    const EntityPtr& entity = command.Entity;
    Vector2Int target{command.NewX, command.NewY};
    if (!CanMove(entity, target)) co_return;

    // Views pushed by the last move jump to their cells before they may be pushed again. The
    // member is emptied first, so it then collects only this move's tweens.
    for (const Tween& tween : std::exchange(_moveTweens, {})) tween.Complete();

    std::vector<Vector2Int> footprint;
    for (Vector2Int cell : CellBlock{target, entity->Size()}) footprint.push_back(cell);
    for (Vector2Int cell : footprint) {
        EntityPtr occupant = OccupantOf(cell, entity);
        if (!occupant) continue;
        // Only a one-cell entity can swap, so its footprint has no further cells to clear and the
        // command can end here.
        if (CanSwap(*entity, *occupant)) {
            Swap(entity, occupant);
            co_return;
        }
        std::optional<Vector2Int> aside = _map.GetClosestEmptyCellIndex(cell, footprint);
        if (!aside) co_return;
        _map.RemoveObject(*occupant);
        MoveAside(occupant, *aside);
    }
    if (!_map.CanPlaceObject(*entity, target, false, false)) co_return;  // something other than an entity is in the way
    _map.RemoveObject(*entity);
    Place(entity, target);
    // Entities pushed aside are not named in this event, whereas Swap names both.
    _events.Trigger<MoveEvent>(Entities{entity});
}

EntityPtr MoveCommandHandler::OccupantOf(Vector2Int cell, const EntityPtr& entity) const {
    EntityPtr occupant = _map.GetEntityOnCell(cell);
    // A large entity that moves by one cell still covers some of its old cells, and must not push
    // itself aside.
    return occupant == entity ? nullptr : occupant;
}

bool MoveCommandHandler::CanMove(const EntityPtr& entity, Vector2Int target) const {
    if (!_map.CanPlaceObject(*entity, target, false, true)) return false;
    int occupants = 0;
    for (Vector2Int cell : CellBlock{target, entity->Size()}) {
        EntityPtr occupant = OccupantOf(cell, entity);
        if (!occupant) continue;
        if (!occupant->IsOneCell() || !IsEntityMovable(*occupant)) return false;
        ++occupants;
    }
    // Each occupant is one cell in size and needs one empty cell: three of them under a 2x2 entity
    // need three. A one-cell entity needs none, because on a full map it swaps.
    return entity->IsOneCell() || _map.GetEmptyCellCount() >= occupants;
}

bool MoveCommandHandler::CanSwap(const GameEntity& entity, const GameEntity& occupant) const {
    Vector2Int way = occupant.Position() - entity.Position();
    // A way of {0, -1} adds up to 1 and is adjacent; a diagonal {1, 1} adds up to 2 and is not.
    // With no empty cell left, the distance doesn't matter.
    return entity.IsOneCell() && (std::abs(way.X) + std::abs(way.Y) == 1 || _map.GetEmptyCellCount() == 0);
}

void MoveCommandHandler::Swap(const EntityPtr& entity, const EntityPtr& occupant) {
    // Both positions are read now, since Place overwrites them. Both entities then leave the map
    // before either is placed, so that each finds its new cell free.
    Vector2Int from = entity->Position(), to = occupant->Position();
    _map.RemoveObject(*entity);
    _map.RemoveObject(*occupant);
    MoveAside(occupant, from);
    Place(entity, to);
    _events.Trigger<MoveEvent>(Entities{entity, occupant});
}

void MoveCommandHandler::MoveAside(const EntityPtr& entity, Vector2Int cell) {
    std::optional<Vector3> position = _map.GetWorldPositionByCellIndex(cell);
    if (!position) {
        throw std::out_of_range(Format("entity: Can't move old entity {0} to {1}:{2}", *entity, cell.X, cell.Y));
    }
    Place(entity, cell);
    // An entity without a view just changes its cell.
    if (entity->View) _moveTweens.push_back(SlideView(*entity, *position, _settings.cellMoveTime));
}

// For an entity that isn't on the map at the moment. If the cell is taken, it waits there until the cell is free, so
// that it isn't lost.
void MoveCommandHandler::Place(const EntityPtr& entity, Vector2Int cell) {
    entity->SetPosition(cell);
    _map.PlaceObject(*entity, cell, true, true);
    _state.DirtyStates.Add(entity, EntityDirtyState::Update);
}

}  // namespace game
