/*
 * Turns a tap of the main pointer into an action on the entity or the cell under it. Once a tap
 * has hit a cell, the update clears IsClickAvailable, so that systems which check the flag later
 * in the frame leave the tap alone. The click on an entity then passes the limit on cells and the
 * overrides before it opens a popup. The EntityClicked flag in the game state stays set until the
 * cleanup, so others can react to it before then.
 */
#include "board/clicks/click_system.h"

#include <algorithm>

#include "board/input/i_event_handler.h"
#include "controllers/i_ui_controller.h"
#include "engine/log/log.h"
#include "map/areas/area.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_root.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "map/selection_service.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/popups/entities_popups_manager.h"

namespace game {

using namespace engine;

void ClickSystem::DoUpdate(float) {
    const IPointerHandler& pointer = _input.MainPointer();
    if (!pointer.IsClick() || !_state.IsClickAvailable) return;
    // Comes before the search for a cell, so a tap outside the cells closes the popup too.
    _popups->HideEntityPopup();
    const std::optional<Vector2Int> cell = _selection.GetCellPositionFromScreen(pointer.Position(), false).Cell;
    if (!cell) return;

    _state.IsClickAvailable = false;
    if (GameEntityView* view = FindClickableView(*cell)) {
        _camera.InputProcessor->ResetDoubleTap();
        Click(*view);
    } else {
        _ui->HandleCellClick(cell->X, cell->Y).Forget();
    }
}

void ClickSystem::DoClean() { _state.EntityClicked = false; }

GameEntityView* ClickSystem::FindClickableView(Vector2Int position) const {
    EntityPtr entity = _map.GetEntityOnCell(position);
    if (!entity) return nullptr;
    const LevelCell& cell = _map.GetCell(position);
    bool isUsable = cell.Area.IsUnlocked() && !cell.IsBlockedByOtherObjects() &&
                    entity->Availability() != ObjectAvailability::Hidden &&
                    entity->Availability() != ObjectAvailability::Obstructed;
    // With null, the caller treats the tap as one on the cell, so a locked or covered entity
    // doesn't answer it.
    return isUsable ? entity->View.Get() : nullptr;
}

void ClickSystem::Click(GameEntityView& view) {
    if (!_allowed.Allows(view.Entity->Position())) return;
    if (view.Visual) view.Visual->OnEntityClick();

    // The first fitting entry in the order of adding wins. WasSet separates an entry for any view
    // from one whose view has since gone, which must not start to match every view.
    auto entry = std::ranges::find_if(
        _overrides, [&view](const OverrideEntry& given) { return !given.View.WasSet() || given.View == &view; });
    if (entry != _overrides.end()) {
        ClickOverride action = entry->Action;  // it may remove itself
        return (*action)(view);
    }

    Ref<GameEntityView> clicked = view;
    _ui->ShowEntityPopup(view.X(), view.Y()).Forget();
    _state.EntityClicked = true;
    // The reference is tested after the popup call, so the event isn't raised for a view that went
    // away during it.
    if (clicked) EntityClicked(*clicked);
}

void ClickSystem::AddClickOverride(ClickOverride action, GameEntityView* view) {
    if (!action) return LogError("Can't add click override - action is null. Use RemoveClickOverride for removing");
    _overrides.push_back({std::move(action), view});
}

void ClickSystem::RemoveClickOverride(const ClickOverride& action) {
    if (!action) return LogError("Can't remove click override - action is null");
    // Removes each entry with this action, whatever view it was added for.
    std::erase_if(_overrides, [&action](const OverrideEntry& entry) { return entry.Action == action; });
}

}  // namespace game
