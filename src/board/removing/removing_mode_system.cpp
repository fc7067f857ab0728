/*
 * Runs the mode in which taps remove items, with a stack of restore commands for undoing.
 * EnableRemovingMode finds the removable ids and hands them to the look. DoUpdate then turns each
 * click on a cell into a removal or a refusal. Remove pushes onto the stack and CancelRemove pops
 * from it, and both search again, since either can change what may go. DisableRemovingMode empties
 * the stack, which makes the removals final.
 */
#include "board/removing/removing_mode_system.h"

#include <algorithm>

#include "board/entities/destroy_commands.h"
#include "board/input/i_event_handler.h"
#include "board/removing/ui/removing_mode_look.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_provider.h"
#include "map/i_entity_map.h"
#include "map/selection_service.h"
#include "services/analytics/analytics_service.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

std::vector<std::string> RemovingModeSystem::GetRemovableEntitiesIds() {
    EntityIds ids = FindRemovableIds();
    return {ids.begin(), ids.end()};
}

EntityIds RemovingModeSystem::FindRemovableIds() const {
    // The debug switch replaces the normal rules. The empty cells are counted here as well,
    // because the ids can be asked for while the mode is off and _beganFull is false.
    return _debugRemoveOn ? _removable.AllLooseIds() : _removable.Ids(_beganFull || _map.GetEmptyCellCount() == 0);
}

void RemovingModeSystem::EnableRemovingMode() {
    // A repeated call changes nothing, so the start is reported once and _beganFull keeps its
    // first value.
    if (std::exchange(_isActive, true)) return;
    _state.IsInRemovingMode = true;
    _beganFull = _map.GetEmptyCellCount() == 0;
    _removableEntitiesIds = FindRemovableIds();
    _look.Begin(_removableEntitiesIds);
    _analytics.SendRemovingMode(true, 0);
}

void RemovingModeSystem::DisableRemovingMode() {
    if (!std::exchange(_isActive, false)) return;
    _state.IsInRemovingMode = _beganFull = false;
    _look.End();
    // Counts and empties the stack in one step. This must happen before ModeLeft, whose listeners
    // ask IsCancelAllowed.
    int removed = static_cast<int>(std::exchange(_removedEntities, {}).size());
    _events.Trigger<LevelFreeCellsChangedEvent>(_map.GetEmptyCellCount());
    _analytics.SendRemovingMode(false, removed);
    ModeLeft();
}

// Uses the set that was found last, which is empty until the mode has been on once.
bool RemovingModeSystem::CanRemoveAnything() const {
    return std::ranges::any_of(_state.Entities, [this](const EntityPtr& entity) {
        return entity->IsAvailable() && _removableEntitiesIds.contains(entity->Id());
    });
}

void RemovingModeSystem::DoUpdate(float) {
    const IPointerHandler& pointer = _input.MainPointer();
    if (!_isActive || !pointer.IsClick() || !_state.IsClickAvailable) return;
    // Like every tap, this goes by the pictures: the ground behind the top of an item belongs to the item behind it.
    std::optional<Vector2Int> cell = _selection.GetCellPositionFromScreen(pointer.Position(), false).Cell;
    if (!cell) return;

    // Uses up the click even if the item is then refused. A tap that hits no cell has left the
    // flag as it was.
    _state.IsClickAvailable = false;
    EntityPtr entity = _map.GetEntityOnCell(*cell);
    bool isRemovable = entity && entity->View && _map.GetAvailability(*cell) == ObjectAvailability::Available &&
                       _removableEntitiesIds.contains(entity->Id());
    isRemovable ? Remove(entity) : ShowRemoveNotAllowed(*cell);
}

void RemovingModeSystem::Remove(const EntityPtr& entity) {
    _look.HighlightCell(entity->Position(), true);
    _removedEntities.push_back(RestoreEntityCommand::For(entity, _state));
    _commands.Execute(RemoveEntityCommand{entity}).Forget();
    // Comes before the event, because its listeners ask CanRemoveAnything, which reads the new
    // set.
    LookAgain();
    EntityRemoved();
}

void RemovingModeSystem::ShowRemoveNotAllowed(Vector2Int cell) { _look.HighlightCell(cell, false); }

void RemovingModeSystem::CancelRemove() {
    if (!IsCancelAllowed()) return;
    // Taken off the stack before the command runs, so the same item can't be restored twice.
    RestoreEntityCommand restore = std::move(_removedEntities.back());
    _removedEntities.pop_back();
    _commands.Execute(std::move(restore)).Forget();
    LookAgain();
}

void RemovingModeSystem::LookAgain() {
    // The marks are renewed only if the set has changed, for example when a removal has brought an
    // item down to its demand.
    if (EntityIds ids = FindRemovableIds(); ids != _removableEntitiesIds) {
        _removableEntitiesIds = std::move(ids);
        _look.Mark(_removableEntitiesIds);
    }
}

}  // namespace game
