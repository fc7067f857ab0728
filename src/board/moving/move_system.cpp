/*
 * Turns pointer input into the drag of one board entity, from the press to the drop. DoUpdate
 * first holds the camera for a press on a movable entity, then picks that entity up once the drag
 * starts, then advances the drag. InitializeMovement joins this path at Grab. GameState carries
 * the dragged entity and the result of the merge check from step to step: a drop has the merge
 * judged first, and requests a move only without a valid one. DoClean then ends the drag through
 * CleanMovement, which puts the view down.
 */
#include "board/moving/move_system.h"

#include <algorithm>

#include "board/entities/entity_lists.h"
#include "board/input/i_event_handler.h"
#include "board/merging/clear_current_merge_command.h"
#include "board/merging/merge_system.h"
#include "board/moving/drag_follower.h"
#include "board/moving/drag_highlights.h"
#include "board/moving/drag_looks.h"
#include "board/moving/i_entity_move_ui_target.h"
#include "board/moving/move_limiter.h"
#include "board/moving/move_processors.h"
#include "board/moving/move_system_settings.h"
#include "controllers/i_entity_controller.h"
#include "engine/log/log.h"
#include "engine/scene/object.h"
#include "engine/ui/raycast_hit.h"
#include "engine/ui/ui.h"
#include "features/buildings/workers/views/worker_view.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/utils/colored.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_root.h"
#include "map/i_entity_map.h"
#include "map/selection_service.h"
#include "services/audio/audio_service.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/game_state.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/popups/entities_popups_manager.h"

namespace game {

using namespace engine;

namespace {

// The move may take long, because the controller can ask the player first. So this needs nothing of the drag.
Task<> SoundAfter(Task<> move, AudioService* audio, EntityPtr entity) {
    // The parameters are values that the coroutine keeps for itself, so the caller's references
    // may end during the wait.
    co_await move;
    audio->PlayEntityMovingFinish(*entity);
}

}  // namespace

void MoveSystem::DoUpdate(float deltaTime) {
    BlockCameraOnPress();
    if (_input.MainPointer().DragStarted() && CanPickUp()) PickUp();
    // Not an else: a successful pick-up sets _isActive, so the view follows the pointer in the
    // same frame.
    if (_isActive) ContinueDrag(deltaTime);
}

void MoveSystem::DoClean() {
    // IsPinch is false while a drag runs, so a second finger frees the camera only before the
    // pick-up.
    if (_isPointerActive && (!_input.MainPointer().DragActive() || IsPinch())) {
        _isPointerActive = false;
        _camera.InputProcessor->RemoveBlocker(this);
    }
    // A drop on the UI or the board leaves _isActive set, so that the drag ends here, after the
    // update.
    if (_isActive && _input.IsDrop()) CleanMovement();
}

// Gives null if there is nothing to drag. A result always has a view, which Grab relies on.
EntityPtr MoveSystem::MovableOn(Vector2Int cell) const {
    EntityPtr entity = _map.GetEntityOnCell(cell);
    // Entities in a locked area have pictures that can be hit, too.
    return entity && entity->View && entity->IsAvailable() && IsEntityMovable(*entity) ? entity : nullptr;
}

void MoveSystem::BlockCameraOnPress() {
    const IPointerHandler& pointer = _input.MainPointer();
    // Goes on only for a new press of a single finger. _isPointerActive keeps the blocker from
    // being added again in each frame of the press, and a camera movement that is already running
    // isn't interrupted.
    if (!pointer.DragActive() || IsPinch() || _isPointerActive || _camera.InputProcessor->IsInputActive()) return;
    // Looks up the press in the same way as PickUp, so the camera is held for the entity that a
    // drag from here would find.
    std::optional<Vector2Int> cell = _selection.GetCellPositionFromScreen(pointer.PressPosition(), true).Cell;
    if (!cell || !MovableOn(*cell)) return;
    _camera.InputProcessor->AddBlocker(this);
    _isPointerActive = true;
}

// A second finger has touched the screen before the first one has picked anything up.
bool MoveSystem::IsPinch() const { return !_isActive && _input.SecondaryPointer().DragActive(); }

bool MoveSystem::CanPickUp() const {
    return _state.IsMoveAvailable && !_input.SecondaryPointer().DragActive() && !_state.MovingFloating &&
           !_state.MovingReward && !_state.MovingOffer && !_state.IsInRemovingMode && !_state.DummyView;
}

void MoveSystem::PickUp() {
    // Happens for each drag that may pick something up, even if the checks below then find no
    // entity.
    _popups->HideEntityPopup();
    // Uses the place of the press. A quick finger may have left that by now, and be over something else.
    const Vector2 point = _input.MainPointer().PressPosition();
    Selection picked = _selection.GetCellPositionFromScreen(point, true);
    // The limiter judges the start cell here. The target cell is judged in FinishMovement.
    if (!picked.Cell || !_limiter.InitialPositionAllowed(*picked.Cell)) return;
    if (EntityPtr entity = MovableOn(*picked.Cell)) Grab(entity, picked.Type, *picked.Cell, point);
}

// Takes the present place of the pointer, because the press says nothing about an entity that
// wasn't picked from the board. The checks of CanPickUp and the limiter's check of the start cell
// are skipped.
void MoveSystem::InitializeMovement(EntityPtr entity, SelectionType pickedBy, Vector2Int pickedCell) {
    Grab(entity, pickedBy, pickedCell, _input.MainPointer().Position());
}

void MoveSystem::Grab(const EntityPtr& entity, SelectionType pickedBy, Vector2Int pickedCell, Vector2 point) {
    GameEntityView& view = *entity->View;
    _camera.InputProcessor->AddBlocker(this);
    _state.MovingEntity = entity;
    // Tells CleanMovement to put the view down. If this is false by then, CleanMovement leaves the
    // entity and its view alone.
    _state.ResetMovingEntity = true;
    _isActive = true;

    _follower.Begin(view, pickedBy, pickedCell, point);
    if (view.Visual) view.Visual->StopActiveTweens();
    Lift(view, true);
    PlayOnMarks(view, DragLook::kGoodPlace);
    _highlights.Begin(*entity);
    _audio.PlayEntityMovingStart(*entity);
    if (_settings.logMoveStateChange) LogInfo(Colored("Started moving", "purple"));
}

void MoveSystem::ContinueDrag(float deltaTime) {
    // A view marked IsTemp can be dragged although its entity isn't on the board.
    EntityPtr entity = _state.MovingEntity;
    // The entity may leave the board while it is dragged: by a timer, or because it is collected.
    if (!entity || !entity->View || !(entity->View->IsTemp || IsOnBoard(_state, entity))) {
        // Cleared first, so that CleanMovement finds no entity and doesn't touch its view.
        _state.MovingEntity = nullptr;
        return CleanMovement();
    }

    const IPointerHandler& main = _input.MainPointer();
    const IPointerHandler& second = _input.SecondaryPointer();
    // A cancelled gesture isn't a drop: neither a merge nor a move is requested, and the view goes
    // back.
    if (main.IsCancelled()) return CleanMovement();
    _follower.Follow(*entity->View, main.RawPosition(), deltaTime);
    if (main.DragFinished()) {
        // A target in the UI wins over the cell that lies beneath it.
        if (TryDropOnUI(entity)) return;
        const std::optional<Vector2Int> target = _follower.TargetUnder(*entity->View, main.RawPosition());
        if (target) entity->View->VisualPosition = *target;  // after a quick drag the view isn't on a cell yet
        // Must come before FinishMovement, which reads MergeValid to decide whether a move is
        // needed.
        _merges.ProcessMerge(entity);
        FinishMovement(entity, target);
    } else if (second.IsClick() && _camera.InputProcessor->PositionWithinBorder(second.RawPosition())) {
        DropBySecondFinger(entity, second.RawPosition());
    }
}

// Returns true if the UI has taken the entity. On false the drop goes on to the board, so nothing
// may be changed before that is known.
bool MoveSystem::TryDropOnUI(const EntityPtr& entity) {
    if (!_processors.Of(entity->Type).CanMoveToUI()) return false;
    std::vector<RaycastHit> hits;
    Ui::Current().Raycast(_input.MainPointer().RawPosition(), hits);
    // Only the first hit is asked. Targets further down the list get nothing.
    auto* target = hits.empty() ? nullptr : hits.front().Target->GetAbove<IEntityMoveUITarget>();
    if (!target) return false;
    target->Take(entity);
    // Take may have removed the entity from the board. If it is still there, its view must go back
    // now, because CleanMovement won't find it once MovingEntity is cleared below.
    if (IsOnBoard(_state, entity)) PutDown(*entity->View);
    _state.MovingEntity = nullptr;  // otherwise it would merge with what lies below
    _audio.PlayEntityMovingFinish(*entity);
    return true;
}

// The main finger still holds the entity while a tap of the second one names the cell. A tap
// outside the cells changes nothing, and the drag goes on.
void MoveSystem::DropBySecondFinger(const EntityPtr& entity, Vector2 point) {
    std::optional<Vector2Int> cell = _follower.CellUnder(*entity->View, point);
    if (!cell) return;
    entity->View->VisualPosition = *cell;

    // The group found under the main finger. It is copied because ProcessMerge may replace the
    // list.
    Entities hovered = _state.EntitiesToMerge;
    // The dragged entity could be in both groups, and would make them look the same.
    std::erase(hovered, entity);
    _merges.ProcessMerge(entity);
    // One shared entity is enough. If A and B were hovered and the new group has B and C, the
    // group counts as the same and stays. If the new group has C and D, the command clears A and
    // B.
    bool isSameGroup =
        _state.MergeValid && std::ranges::find_first_of(hovered, _state.EntitiesToMerge) != hovered.end();
    if (!isSameGroup) _commands.ExecuteWithoutSave(ClearCurrentMergeCommand{std::move(hovered)}).Forget();
    FinishMovement(entity, cell);
}

// Without a target there is no move and no sound, and the view just returns in CleanMovement. A
// drop on the entity's own cell requests nothing either, but the sound plays.
void MoveSystem::FinishMovement(const EntityPtr& entity, std::optional<Vector2Int> target) {
    _follower.Stop();
    if (!target) return;
    bool isMove = *target != entity->Position() && !_state.MergeValid && _limiter.TargetPositionAllowed(*target) &&
                  !entity->View->IsTemp;
    Task<> move = isMove ? _controller.Move(entity->X(), entity->Y(), target->X, target->Y) : DoneTask();
    SoundAfter(move, &_audio, entity).Forget();
}

// Also serves as the fallback, so it must cope with no drag running: ResetMovingEntity is false
// then, and the entity part is skipped. The same flag keeps a second call from putting the view
// down twice.
void MoveSystem::CleanMovement() {
    _isActive = false;
    _camera.InputProcessor->RemoveBlocker(this);
    _highlights.End();
    if (!std::exchange(_state.ResetMovingEntity, false)) return;
    EntityPtr entity = std::exchange(_state.MovingEntity, nullptr);
    if (entity && entity->View) PutDown(*entity->View);
}

void MoveSystem::PutDown(GameEntityView& view) {
    // A temporary view isn't sent back to a cell.
    if (!view.IsTemp) _follower.Return(view);
    // An obstructed entity stays grey and keeps the look of a good place. Others become idle and
    // normal.
    bool isObstructed = view.Entity->Availability() == ObjectAvailability::Obstructed;
    std::string_view look = isObstructed ? DragLook::kGoodPlace : DragLook::kIdle;
    view.Effects->PlayAnimation(look);  // first, because it would interrupt the landing
    Lift(view, false);
    PlayOnMarks(view, look);
    SetVisualState(view, isObstructed ? VisualState::Grey : VisualState::Normal);
}

void MoveSystem::Lift(GameEntityView& view, bool isLifted) {
    SetLifted(view, isLifted);
    // Worker views are kept in a list of their own, so those of this view must be brought to the
    // front and back along with it. Empty entries are skipped.
    for (const Ref<WorkerView>& worker : _state.WorkerViews) {
        if (worker && worker->EntityView == &view) worker->SetFront(isLifted);
    }
}

}  // namespace game
