/*
 * Gives the board its look for removing mode and takes it away again. Begin clears bubbles and
 * markers, marks the entities and may move the camera, and End undoes the marks and brings the
 * object views and markers up to date. Mark can also be called alone when the removable set
 * changes. HighlightCell stands apart from this cycle and remembers just the latest flash.
 */
#include "board/removing/ui/removing_mode_look.h"

#include "board/removing/ui/removing_mode_cell_highlight_view.h"
#include "engine/graphics/camera.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "map/view/level_cell_view.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/settings/game_ui_settings.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/views/level_object_view.h"
#include "tutorial/i_tutorial_helper.h"
#include "ui/entity/popups/entities_popups_manager.h"

namespace game {

using namespace engine;

void RemovingModeLook::Begin(const EntityIds& removable) {
    _popups->HideEntityPopup();  // first, because it brings back the bubbles of its entity
    Mark(removable);
    for (const Ref<LevelObjectView>& object : _state.LevelObjectViews) {
        if (object) object->Clear();
    }
    ShowWorldMarkers(false);
    BringIntoSight(removable);
}

void RemovingModeLook::BringIntoSight(const EntityIds& removable) const {
    // The viewport runs from 0 to 1, so {0.5, 0.5} is the middle of the screen, and the distances
    // below are measured from there in the world's XY plane.
    const Vector2 middle = Camera::Main()->ViewportToWorld({0.5f, 0.5f}).XY();
    Object* nearest = nullptr;
    for (const Ref<GameEntityView>& view : _state.SpawnedViews) {
        if (!view || !view->Entity->IsAvailable() || !removable.contains(view->Entity->Id())) continue;
        auto distanceTo = [middle](const Object& item) { return Vector2::Distance(item.Position().XY(), middle); };
        if (!nearest || distanceTo(view->Owner()) < distanceTo(*nearest)) nearest = &view->Owner();
    }
    // The camera stays where it is if no view qualifies or if the nearest one is already in sight.
    if (nearest && !_camera.FocusController->IsInSight(*nearest)) _camera.FocusController->Focus(nearest);
}

void RemovingModeLook::Mark(const EntityIds& removable) {
    // Starts from nothing, so that a repeated call leaves no marks from an earlier set.
    _highlight.Clear();
    for (const Ref<GameEntityView>& view : _state.SpawnedViews) {
        if (!view || !view->Entity->IsAvailable()) continue;
        // There are three outcomes: an entity outside the set is dimmed, a removable active one is
        // lit, and a removable one that isn't active gets neither mark.
        if (!removable.contains(view->Entity->Id())) {
            _highlight.Dim(*view);
        } else if (view->Entity->IsActive) {
            _highlight.Light(*view);
        }
    }
}

void RemovingModeLook::End() {
    _highlight.Clear();
    for (const Ref<LevelObjectView>& object : _state.LevelObjectViews) {
        if (object) object->UpdateView();
    }
    ShowWorldMarkers(true);
}

void RemovingModeLook::ShowWorldMarkers(bool areShown) {
    for (const Ref<TutorialMarker>& marker : _tutorial->SpawnedWorldMarkers) {
        if (marker) marker->Owner().SetActive(areShown);
    }
}

void RemovingModeLook::HighlightCell(Vector2Int cell, bool isRemoving) {
    // A flash also destroys itself after its last animation, so there may be none left to replace.
    if (_currentCellHighlight) _currentCellHighlight->Owner().Destroy();
    const Ref<LevelCellView>& ground = _map.GetCell(cell).CellView;
    // The old flash has been told to go by now, so a tap on a cell without a view just shows no
    // new one.
    if (!ground) return;
    _currentCellHighlight = _settings.RemovingModeCellHighlightTemplate->CopyAs<RemovingModeCellHighlightView>(
        {.Parent = &ground->Owner()});
    _currentCellHighlight->Init(isRemoving);
}

}  // namespace game
