/*
 * Each frame Follow measures how fast the pointer moves over the ground and picks one of two ways
 * to move the dragged view. A fast pointer goes to Float, which drags the view freely; a slow one
 * goes to Step, which slides it from cell to cell with a tween. Begin must come first, because it
 * stores the ground point that speed is measured from and the grip offset that TargetUnder adds.
 * The view's VisualPosition is the memory that all steps share: it holds the cell last reached,
 * while the entity's own position is read but not changed here.
 */
#include "board/moving/drag_follower.h"

#include "board/merging/merge_system.h"
#include "board/moving/drag_looks.h"
#include "board/moving/move_processors.h"
#include "board/moving/move_system_settings.h"
#include "engine/log/log.h"
#include "engine/math/interpolate.h"
#include "engine/motion/object_tweens.h"
#include "engine/scene/object.h"
#include "engine/space/collider.h"
#include "engine/strings/format.h"
#include "framework/utils/colored.h"
#include "map/camera/camera_raycaster.h"
#include "map/camera/camera_root.h"
#include "map/i_entity_map.h"
#include "map/selection_service.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"

namespace game {

using namespace engine;

namespace {

// The directions of the grid's axes in the world. Cells are twice as wide as they are high.
constexpr Vector3 kXDirection{0.8944272f, 0.4472136f};
// Both axes have length 1 (0.8 + 0.2 under the root), so a factor on them is a distance in world
// units. They are not perpendicular: their dot product is -0.6.
constexpr Vector3 kYDirection{-0.8944272f, 0.4472136f};

// About a sixth of a cell, in world units. A drop that misses its group by less counts as meant for it.
constexpr float kFallsShort = 0.3f;

// The sign of the dot product tells on which side of the view the pointer lies along this axis.
// For a way of {1, 0} it is 0.89 with kXDirection, which takes ahead, and -0.89 with kYDirection,
// which takes behind. No way at all counts as ahead, but a way exactly across the axis counts as
// behind.
Vector3 ShiftAlong(Vector3 axis, Vector3 viewToPointer, float ahead, float behind) {
    bool isAhead = viewToPointer == Vector3{} || Vector3::Dot(viewToPointer, axis) > 0;
    return axis * (isAhead ? ahead : behind);
}

}  // namespace

void DragFollower::Begin(GameEntityView& view, SelectionType pickedBy, Vector2Int pickedCell, Vector2 pointer) {
    _cellMoveTween.Complete();  // the previous view may still be moving back
    _lastPointerPosition = GroundUnder(pointer);
    _isPointerShifted = pickedBy == SelectionType::Cell || _settings.applyWorldSelectionShift;
    // A drag starts as slow, so a first slow frame over the view's own cell makes Step return
    // without a slide.
    _wasFastMoving = false;

    view.VisualPosition = view.Entity->Position();
    // A picture covers other cells, too, so the view keeps its distance from the finger. When the ground was touched,
    // any point of the cell counts as its middle.
    const std::optional<Vector3> origin = _map.GetWorldPositionByCellIndex(view.VisualPosition);
    const std::optional<Vector3> grip =
        pickedBy == SelectionType::World ? _lastPointerPosition : _map.GetWorldPositionByCellIndex(pickedCell);
    // With the origin at {2, 1} and the grip at {0, 0} the offset is {2, 1}, and TargetUnder looks
    // that far from the finger. If either cell has no world position, the offset is zero and the
    // origin is sought at the pointer itself.
    _pointerToOrigin = origin && grip ? *origin - *grip : Vector3{};
    // A bubble may hang beside its entity's cell. Half the distance is kept: so the entity starts near its cell, and
    // ends near the finger.
    const Collider* taken = PickCollider(_lastPointerPosition.XY());
    if (taken && taken->Shape == ColliderShape::Frame) _pointerToOrigin = _pointerToOrigin / 2;
}

void DragFollower::Follow(GameEntityView& view, Vector2 pointer, float deltaTime) {
    Vector3 ground = GroundUnder(pointer);
    float distance = Vector3::Distance(ground, _lastPointerPosition);
    // A frame that took no time gets speed 0 instead of a division by zero.
    float speed = deltaTime > 0 ? distance / deltaTime : 0;
    bool isFast = speed > _settings.phaseChangeSpeed;
    ReportSpeed(speed, isFast);

    if (isFast) {
        // The step grows with the pointer's own way: at a ratio of 1.5, a pointer that moved 2
        // units lets the view move up to 3.
        Float(view, pointer, distance * _settings.fastPhaseSpeedRatio);
    } else {
        Step(view, pointer);
    }
    // These two change last, because ReportSpeed, Float and Step still compare with the mode of
    // the previous frame.
    _wasFastMoving = isFast;
    _lastPointerPosition = ground;
}

void DragFollower::Return(GameEntityView& view) {
    // This is set even if the cell has no world position; then only the slide is left out.
    view.VisualPosition = view.Entity->Position();
    if (auto position = _map.GetWorldPositionByCellIndex(view.VisualPosition)) SlideTo(view, *position);
}

// The shift depends on where the view is at the moment, so the same pointer can give another point
// once the view has moved.
Vector3 DragFollower::ShiftedGroundUnder(const GameEntityView& view, Vector2 pointer) const {
    const Vector3 ground = GroundUnder(pointer);
    if (!_isPointerShifted) return ground;
    Vector3 way = ground - view.Owner().Position();
    return ground + ShiftAlong(kXDirection, way, _settings.positiveOffset.X, _settings.negativeOffset.X) +
           ShiftAlong(kYDirection, way, _settings.positiveOffset.Y, _settings.negativeOffset.Y);
}

// Leaves out the grip offset, so this is the cell near the finger, not the one where the entity's
// origin would land. Float uses it; Step uses TargetUnder.
std::optional<Vector2Int> DragFollower::CellUnder(const GameEntityView& view, Vector2 pointer) const {
    return _map.GetCellIndexByWorldPosition(ShiftedGroundUnder(view, pointer), false);
}

std::optional<Vector2Int> DragFollower::TargetUnder(const GameEntityView& view, Vector2 pointer) const {
    const Vector3 held = ShiftedGroundUnder(view, pointer) + _pointerToOrigin;
    // The point itself is tried first, so a merge right there wins over one beside it. If the
    // point lies 0.2 units short of a group's cell along kXDirection, the first try finds no
    // merge, but the second looks 0.3 further and finds the group.
    for (Vector3 aside : {Vector3{}, kXDirection, kYDirection, -kXDirection, -kYDirection}) {
        const std::optional<Vector2Int> cell = _map.GetCellIndexByWorldPosition(held + aside * kFallsShort, false);
        if (cell && _merges.WouldMerge(view.Entity, *cell)) return cell;
    }
    return _map.GetCellIndexByWorldPosition(held, false);
}

Vector3 DragFollower::GroundUnder(Vector2 pointer) const { return _camera.CameraRaycaster->GetWorldPosition(pointer); }

void DragFollower::ReportSpeed(float speed, bool isFast) const {
    const char* color = isFast ? "yellow" : "green";
    if (_settings.logMoveSpeed) {
        LogInfo(Format("Pointer speed: {0}. Mode: {1}", speed, Colored(isFast ? "Fast" : "Normal", color)));
    }
    if (_settings.logMoveStateChange && isFast != _wasFastMoving) {
        LogInfo(Format("{0}. Speed {1}", Colored(isFast ? "Fast movement" : "Normal movement", color), speed));
    }
}

void DragFollower::Float(GameEntityView& view, Vector2 pointer, float maxStep) {
    // Only on the change from slow to fast. A cell tween still running would pull against
    // SetPosition below, and a Locked look would go stale, since Float doesn't ask the processors
    // for a new verdict.
    if (!_wasFastMoving) {
        Stop();
        const EntityViewVisual* visual = view.Visual.Get();
        if (visual &&
            (visual->ActiveVisualState == VisualState::Locked || visual->DisabledVisualState == VisualState::Locked)) {
            SetVisualState(view, VisualState::Normal);
        }
    }
    // Off the map, the last cell is kept.
    if (auto cell = CellUnder(view, pointer)) view.VisualPosition = *cell;
    Vector3 target = GroundUnder(pointer) + _settings.attachPosition;
    view.Owner().SetPosition(MoveTowards(view.Owner().Position(), target, maxStep));
}

void DragFollower::Step(GameEntityView& view, Vector2 pointer) {
    std::optional<Vector2Int> target = TargetUnder(view, pointer);
    // The same cell needs no new slide, except after a fast frame: then the view hangs somewhere
    // between cells and has to settle, and its verdict must be shown again.
    if (!target || (*target == view.VisualPosition && !_wasFastMoving)) return;
    std::optional<Vector3> position = _map.GetWorldPositionByCellIndex(*target);
    if (!position) return;
    // The processor also sets VisualPosition, which makes the next frame over this cell return
    // early. That is why the world position is checked before this call.
    _processors.Of(view.Entity->Type).OnMovedToCell(view, *target);
    SlideTo(view, *position);
}

void DragFollower::SlideTo(GameEntityView& view, Vector3 position) {
    // Ends the old tween before its handle is replaced, so that two tweens don't move the view at
    // once.
    Stop();
    _cellMoveTween = MoveTo(view.Owner(), position, _settings.cellMoveTime);
}

}  // namespace game
