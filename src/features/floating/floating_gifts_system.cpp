#include "features/floating/floating_gifts_system.h"

#include "board/input/i_event_handler.h"
#include "engine/scene/object.h"
#include "features/floating/floating_gifts_settings.h"
#include "features/floating/floating_limiter.h"
#include "features/floating/floating_service.h"
#include "features/floating/views/floating_views.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_root.h"
#include "services/audio/audio_service.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

void FloatingGiftsSystem::DoUpdate(float deltaTime) {
    _waves.TrySpawnGifts(deltaTime);
    const bool isFingerFree =
        !_state.MovingReward && !_state.DummyView && !_state.IsInRemovingMode && !_limiter.IsLocked();
    if (_input.MainPointer().DragStarted() && isFingerFree) PickUp();
    if (_isDragActive && _state.MovingFloating) Drag(deltaTime);
}

void FloatingGiftsSystem::PickUp() {
    const Vector3 ground = _views.GroundUnder(_input.MainPointer().Position());
    FloatingView* view = _views.FindAt(ground);
    if (!view) return;
    _camera.InputProcessor->AddBlocker(this);
    _state.MovingFloating = *view;
    _isDragActive = true;
    _moveShift = view->Owner().Position() - ground;
    view->StopMovement();
    _audio.PlayFloatingGiftSelect();
}

void FloatingGiftsSystem::Drag(float deltaTime) {
    const IPointerHandler& pointer = _input.MainPointer();
    Object& floating = _state.MovingFloating->Owner();
    const Vector3 way = _views.GroundUnder(pointer.RawPosition()) + _moveShift - floating.Position();
    const float reach = _settings.DragSpeed * deltaTime;
    floating.SetPosition(floating.Position() + (way.Length() <= reach ? way : way * (reach / way.Length())));
    if (!pointer.DragFinished()) return;
    _views.DriftOn(*_state.MovingFloating);
    _audio.PlayFloatingGiftRelease();
}

void FloatingGiftsSystem::DoClean() {
    // A travel may remove the floating while it is dragged.
    if (!_isDragActive || (_state.MovingFloating && !_input.MainPointer().DragFinished())) return;
    _camera.InputProcessor->RemoveBlocker(this);
    _state.MovingFloating = nullptr;
    _isDragActive = false;
}

}  // namespace game
