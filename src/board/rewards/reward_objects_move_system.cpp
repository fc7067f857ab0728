/*
 * Lets the pointer open and drag reward objects, and slides released ones back into the map's
 * area. A click opens the object found under the pointer, while the start of a drag stores it in
 * _state.MovingReward, and Drag then follows the pointer in each frame. On release the view joins
 * _movedViews, which ReturnToArea works through until no correction is left. PickUp blocks the
 * camera's input and Drag unblocks it, so both ends of a drag must stay paired.
 */
#include "board/rewards/reward_objects_move_system.h"

#include <algorithm>

#include "board/input/event_handler_ui_proxy.h"
#include "board/input/i_event_handler.h"
#include "controllers/i_entity_controller.h"
#include "economy/reward_objects/i_reward_object_service.h"
#include "economy/reward_objects/reward_object_system_settings.h"
#include "engine/math/interpolate.h"
#include "engine/scene/object.h"
#include "map/camera/border_line.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_raycaster.h"
#include "map/camera/camera_root.h"
#include "services/audio/audio_service.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/views/rewards/reward_object_view_base.h"

namespace game {

using namespace engine;

void RewardObjectsMoveSystem::DoUpdate(float deltaTime) {
    const IPointerHandler& pointer = _input.MainPointer();
    // This guards only new taps and pick-ups. A drag that is under way and the return to the area
    // go on even when it turns false.
    if (AllowInteraction && !_state.DummyView) {
        if (pointer.IsClick() && _state.IsClickAvailable) Open(GroundUnder(pointer.RawPosition()));
        if (pointer.DragStarted()) PickUp(GroundUnder(pointer.Position()));
    }
    if (_isDragActive) Drag();
    if (!_movedViews.empty()) ReturnToArea(deltaTime);
}

Vector3 RewardObjectsMoveSystem::GroundUnder(Vector2 pointer) const {
    return _camera.CameraRaycaster->GetWorldPosition(pointer);
}

std::optional<int> RewardObjectsMoveSystem::FindAt(Vector3 ground) const {
    const Object* pressed = _input.MainPointer().Object();
    for (int index = 0; index < std::ssize(_state.SpawnedRewards); ++index) {
        const Ref<RewardObjectViewBase>& view = _state.SpawnedRewards[index];
        if (!view) continue;
        // What carries the gift belongs to it, too, and may reach farther.
        if (pressed && view->UIProxy && pressed == &view->UIProxy->Owner()) return index;
        // The first object in list order within the range wins, even if a later one is closer.
        if (Vector3::Distance(view->Owner().Position(), ground) <= _settings.DetectionRange) return index;
    }
    return std::nullopt;
}

void RewardObjectsMoveSystem::Open(Vector3 ground) {
    std::optional<int> index = FindAt(ground);
    if (!index) return;
    // The click is used up only once an object has been found, so a tap elsewhere stays available
    // to others.
    _state.IsClickAvailable = false;
    // Read before the rewards are spawned, so that nothing after that call relies on the list
    // entry still being there.
    RewardViewType type = _state.SpawnedRewards[*index]->Object->ViewType;
    _controller.SpawnWorldRewards(*index).Forget();
    _audio.PlayRewardObjectClick(type);
}

void RewardObjectsMoveSystem::PickUp(Vector3 ground) {
    std::optional<int> index = FindAt(ground);
    if (!index) return;
    RewardObjectViewBase& view = *_state.SpawnedRewards[*index];
    _camera.InputProcessor->AddBlocker(this);
    _state.MovingReward = view;
    _isDragActive = true;
    // Keeps the object from jumping to the pointer. If it stands at x = 10 and is grabbed at x =
    // 8, the shift is 2, and a pointer at x = 12 puts it at x = 14.
    _moveShift = view.Owner().Position() - ground;
    view.SetFront(true);
}

void RewardObjectsMoveSystem::Drag() {
    const IPointerHandler& pointer = _input.MainPointer();
    // If the view has vanished during the drag, only the cleanup below runs, so the camera doesn't
    // stay blocked.
    if (RewardObjectViewBase* view = _state.MovingReward.Get()) {
        view->Owner().SetPosition(GroundUnder(pointer.RawPosition()) + _moveShift);
        if (!pointer.DragFinished()) return;
        view->SetFront(false);
        _movedViews.emplace_back(view);
    }
    _camera.InputProcessor->RemoveBlocker(this);
    // Must be cleared before ReturnToArea runs in the same frame, as that drops the view that is
    // still being moved and would forget the one just released.
    _state.MovingReward = nullptr;
    _isDragActive = false;
}

void RewardObjectsMoveSystem::ReturnToArea(float deltaTime) {
    BorderLines area = MakeBorderLines(_rewardObjects.GetSettings({}, RewardViewType::UFO).MapBorders);
    // The part of the remaining overflow to cover in this frame: a speed of 5 and a frame of 0.02
    // s give a tenth. The clamp keeps a long frame from overshooting the border.
    float share = Clamp01(_settings.ReturnSpeed * deltaTime);
    std::erase_if(_movedViews, [&](const Ref<RewardObjectViewBase>& view) {
        // A view that was picked up again leaves the list here and is added anew at its next
        // release.
        if (!view || view == _state.MovingReward || std::ranges::count(_state.SpawnedRewards, view) == 0) return true;
        Vector3 position = view->Owner().Position();
        Vector3 offset = Overflow(area, position) * share;
        view->Owner().SetPosition(position + offset);
        return offset == Vector3{};
    });
}

}  // namespace game
