/*
 * Animates the group that a drop would merge. It reads the moving entity, the group and MergeValid
 * from the game state but doesn't change them. When the dragged view enters another cell, the old
 * group comes to rest; from the next update on, a valid group is lit once and then leans to and
 * fro. Without a dragged view or a valid merge, everything rests.
 */
#include "board/merging/merge_visual_system.h"

#include <cmath>

#include "board/merging/merge_system_settings.h"
#include "board/moving/drag_looks.h"
#include "engine/scene/object.h"
#include "framework/utils/geometry.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"

namespace game {

using namespace engine;

namespace {

// Rises from 0 to 1 in the given time, falls back in the same time, and so on.
float TriangleWave(float time, float rise) {
    // With a rise of 0.5, time 0 gives 0, 0.5 gives 1, 0.75 gives 0.5, and 1 gives 0 again. A rise
    // of zero would divide by zero, so it yields no movement.
    return rise > 0 ? 1 - std::abs(std::fmod(time, 2 * rise) - rise) / rise : 0;
}

}  // namespace

void MergeVisualSystem::DoUpdate(float deltaTime) {
    const GameEntityView* dragged = _state.MovingEntity ? _state.MovingEntity->View.Get() : nullptr;
    if (!dragged) {
        _currentCell.reset();
        return Rest();
    }
    // An empty optional differs from any cell, so the first update of a drag comes here too. The
    // group isn't lit before the next update, when the merge system has dealt with the new cell.
    if (_currentCell != dragged->VisualPosition) return EnterCell(dragged->VisualPosition);
    if (!_state.MergeValid) return Rest();

    if (_leaning.empty()) LightGroup();
    _mergeEffectTime += deltaTime;
    Lean(*_currentCell);
}

// The group is still the one for the previous cell, because the merge system runs later.
void MergeVisualSystem::EnterCell(Vector2Int cell) {
    _currentCell = cell;
    // Comes before the marks are set, because the views put to rest here can be the ones marked
    // below.
    Rest();
    bool isAccessible = _map.IsCellExist(cell) && _map.GetCell(cell).IsAccessible;
    for (const EntityPtr& member : _state.EntitiesToMerge) {
        bool keepsMarks = member == _state.MovingEntity || member->Availability() == ObjectAvailability::Obstructed;
        if (keepsMarks && member->View)
            ShowMarks(*member->View, isAccessible ? DragLook::kGoodPlace : DragLook::kWrongPlace);
    }
}

void MergeVisualSystem::LightGroup() {
    for (const EntityPtr& member : _state.EntitiesToMerge) {
        if (!member->View) continue;
        bool isDragged = member == _state.MovingEntity;
        ShowMarks(*member->View, isDragged ? DragLook::kGoodPlace : DragLook::kGroupMember);
        // The dragged view follows the drag, so it is lit but doesn't lean.
        if (!isDragged) _leaning.push_back(member->View);
    }
}

void MergeVisualSystem::Lean(Vector2Int dropCell) {
    float strain = Eased(_settings.effectEasing, TriangleWave(_mergeEffectTime, _settings.effectDuration));
    Vector3 target = _map.GetWorldPositionByCellIndex(dropCell).value();
    for (const Ref<GameEntityView>& view : _leaning) {
        // A view can disappear while its group is leaning, so each one is tested in every update.
        if (!view || !view->Visual) continue;
        // An offset, so that it is added to other movements of the view.
        Vector3 home = _map.GetWorldPositionByCellIndex(view->Entity->Position()).value();
        view->Visual->Owner().SetLocalPosition(LerpDirection(home, target, _settings.effectLength, strain) - home);
    }
}

void MergeVisualSystem::Rest() {
    for (const Ref<GameEntityView>& view : _leaning) {
        if (view) RestInGroup(*view);
    }
    _leaning.clear();
    // The next group starts its wave at 0, that is, from its place at home. With nothing leaning,
    // a call does no more than this.
    _mergeEffectTime = 0;
}

}  // namespace game
