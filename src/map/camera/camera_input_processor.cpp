/*
 * Once a frame, collects the touches outside the margins, reads them together with the pointers
 * pressed since the last frame, and passes drags, pinches, wheel turns and double taps on to the
 * movement processor. Blockers stop the gestures, but the screen's size is still followed. A drag
 * counts only after the pointer has gone far enough to be no tap. The source of the last drag
 * decides whether the mouse or the touch branch keeps the inertia running.
 */
#include "map/camera/camera_input_processor.h"

#include <algorithm>

#include "engine/input/input.h"
#include "engine/input/pointer_event.h"
#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"
#include "engine/scene/scenes.h"
#include "engine/strings/format.h"
#include "map/camera/camera_border_processor.h"
#include "map/camera/camera_movement_processor.h"
#include "map/camera/camera_settings.h"
#include "map/camera/input/camera_event_handler.h"

DEFINE_COMPONENT(game::CameraInputProcessor)

namespace game {

using namespace engine;

namespace {

constexpr int kAnyFinger = 0;

}  // namespace

void CameraInputProcessor::Init(const CameraSettings& settings) {
    _lockedZone = {settings.LockedZoneWidth, settings.LockedZoneHeight};
}

void CameraInputProcessor::OnStarted() {
    if (!_validateInput) return;
    auto* surface = Scenes::Current().FindComponent<CameraEventHandler>();
    if (!surface) return LogError("The scene has no CameraEventHandler, so no pointer will move the camera");
    // The ids wait in the list until the next OnUpdate, which hands them to the inputs and then
    // empties it.
    surface->PointerDowned.Add(*this,
                               [this](const PointerEvent& event) { _clickPointerIds.push_back(event.PointerId); });
}

void CameraInputProcessor::AddBlocker(const void* blocker, const TypeKey& type) {
    if (!blocker) return LogError("Trying to add null cam input blocker");
    // A blocker is listed at most once, so a single RemoveBlocker undoes it.
    if (std::ranges::count(_blockers, blocker) > 0) {
        return LogWarning(Format("Object {0} already blocks input", type.Name()));
    }
    _blockers.push_back(blocker);
    SetBlockStatus(true);
}

void CameraInputProcessor::RemoveBlocker(const void* blocker) {
    if (!blocker) return LogError("Trying to remove null cam input blocker");
    std::erase(_blockers, blocker);
    // The gestures stay blocked until the last blocker is gone. Removing an object that isn't in
    // an empty list also lifts a block that was set directly.
    if (_blockers.empty()) SetBlockStatus(false);
}

void CameraInputProcessor::SetBlockStatus(bool isBlocked) {
    // Only a real change resets the inertia; a second blocker leaves it alone.
    if (std::exchange(_isBlocked, isBlocked) != isBlocked) _cameraMovementProcessor->ResetInertiaTarget();
}

bool CameraInputProcessor::PositionWithinBorder(Vector2 position) const {
    // On a screen of 1000 by 2000 with shares of 0.1 and 0.05, X must be from 100 to 900 and Y
    // from 100 to 1900, limits included.
    const Vector2 screen(Input::Current().ScreenSize()), near = screen * _lockedZone, far = screen - near;
    return position.X >= near.X && position.X <= far.X && position.Y >= near.Y && position.Y <= far.Y;
}

void CameraInputProcessor::OnUpdate() {
    const Input& input = Input::Current();
    _validTouches.clear();
    for (int i = 0; i < input.TouchCount(); ++i) {
        // Keeps the index in the list of touches, not the finger's id; UpdateCanMove looks the id
        // up.
        if (PositionWithinBorder(input.Touches()[i].Position)) _validTouches.push_back(i);
    }
    _inputs.Read(input, _validTouches, _clickPointerIds);
    _clickPointerIds.clear();

    FollowScreenSize();
    _isInputActive = false;
    if (!_isBlocked) ProcessInput();
    // Set last, so that the first frame after a block still sees it and starts the gestures
    // afresh.
    _wasBlocked = _isBlocked;
}

// With a larger view, the camera may have to move away from the border. When the screen has its old size again, the
// camera returns to its old place, unless something else has moved it.
void CameraInputProcessor::FollowScreenSize() {
    // A drag counts as a move by something else too, because it doesn't update _place. The return
    // to the soft border does, so it doesn't discard the old place.
    if (_place != _cameraMovementProcessor->Position()) _placeBeforePush.reset();
    const Vector2Int screen = Input::Current().ScreenSize();
    if (std::exchange(_screen, screen) != screen) {
        // Through several changes of size in a row, the place from before the first one is kept.
        if (!_placeBeforePush) _placeBeforePush = _cameraMovementProcessor->Position();
        _cameraMovementProcessor->SetPosition(*_placeBeforePush);
    }
    _place = _cameraMovementProcessor->Position();
}

void CameraInputProcessor::ProcessInput() {
    ScreenInput single = _inputs.SingleScreenInput();
    UpdateCanMove(single);
    // With a hard border, a drag may leave the view beyond the soft one. It glides back once
    // nothing is pressed, and the inertia is reset so that it doesn't work against the return.
    if (!single.Active && _cameraBorderProcessor->AllowHardBorder() &&
        _cameraBorderProcessor->CheckBorders(BorderCheckType::ReturnToSoft)) {
        _cameraMovementProcessor->ResetInertiaTarget();
        _place = _cameraMovementProcessor->Position();
    }
    if (!_inputs.FirstTouch.Active) ProcessMouse();
    if (!ProcessDoubleTap()) ProcessTouches();
}

void CameraInputProcessor::UpdateCanMove(const ScreenInput& single) {
    const ScreenInput& second = _inputs.SecondTouch;
    // What a finger did while the gestures were blocked wasn't meant for the camera.
    if (_wasBlocked) _canMove = false;
    // A press, or the end of a block, makes the present position the new start, so the distance
    // moved begins at zero.
    if (_wasBlocked || single.Pressed) _firstTouchPosition = single.Position;
    if (_wasBlocked || second.Pressed) _secondTouchPosition = second.Position;
    const Input& input = Input::Current();
    const int pointer = _validTouches.empty() ? kMousePointerId : input.Touches()[_validTouches.front()].FingerId;
    float moved = Vector2::Distance(single.Position, _firstTouchPosition);
    // In a pinch, one of the fingers may stand still.
    if (second.Active) moved = std::max(moved, Vector2::Distance(second.Position, _secondTouchPosition));
    // Once the reach is exceeded, this stays true until the pointer is released, even if it comes
    // back to its starting point.
    _canMove = single.Active && (_canMove || moved > input.TapReach(pointer, _minDistanceForMovement));
}

void CameraInputProcessor::BeginDragStep(InputSource source) {
    _inputSource = source;
    _isInputActive = true;
    if (_cameraMovementProcessor->InertiaActive) _cameraMovementProcessor->ResetInertiaTarget();
}

void CameraInputProcessor::ProcessMouse() {
    CameraMovementProcessor& movement = *_cameraMovementProcessor;
    const ScreenInput& mouse = _inputs.Mouse;
    if (!Counts(mouse)) {
        // Both branches can run in one frame without any input. The check of the source keeps the
        // inertia from advancing twice.
        if (_inputSource == InputSource::Mouse) movement.ProcessInertia();
    } else if (_canMove) {
        BeginDragStep(InputSource::Mouse);
        movement.ProcessMovement(mouse.PreviousPosition, mouse.Position);
        movement.PostProcessMovement();
    }
    if (const ScreenInput& wheel = _inputs.MouseScroll; Counts(wheel)) {
        movement.ProcessZoom(wheel.Position, -wheel.DeltaPosition.Y * _mouseScrollMultiplier);
    }
}

bool CameraInputProcessor::ProcessDoubleTap() {
    if (!_zoomForDoubleTap) return false;
    // With a scale of 2, the allowed tap distance doubles, while a finger's movement of 30 counts
    // as 15 for the zoom.
    const float scale = Input::Current().GestureScale(kAnyFinger);
    DoubleTapZoom::Step step =
        _doubleTap.Advance(_inputs.FirstTouch, _inputs.SecondTouch, FrameLoop::Current().Clock().Time,
                           {_tapMaxDistance * scale, _doubleTapWaitTime, _validateInput});
    if (step == DoubleTapZoom::Step::Zooming) {
        _cameraMovementProcessor->ProcessZoom(_doubleTap.TapPosition(),
                                              _inputs.FirstTouch.DeltaPosition.Y / scale * _simulatingTouchMultiplier);
    }
    // Any other step claims the touches for the double tap, and ProcessTouches is skipped in this
    // frame.
    return step != DoubleTapZoom::Step::Passed;
}

void CameraInputProcessor::ProcessTouches() {
    CameraMovementProcessor& movement = *_cameraMovementProcessor;
    const ScreenInput& first = _inputs.FirstTouch;
    if (!Counts(first)) {
        _isZoomCenterSet = false;
        if (_inputSource == InputSource::Touch) movement.ProcessInertia();
        return;
    }
    if (!_canMove) return;

    BeginDragStep(InputSource::Touch);
    bool hasSecond = Counts(_inputs.SecondTouch);
    // With one finger, the same touch is passed twice, so the distance between the two points is
    // zero before and after, and only the drag remains.
    const ScreenInput& second = hasSecond ? _inputs.SecondTouch : first;
    // The centre is set once, when the second finger first counts, from the positions before this
    // frame's movement. It is kept until the first touch no longer counts, so lifting only the
    // second finger doesn't change it.
    if (hasSecond && !std::exchange(_isZoomCenterSet, true)) {
        movement.SetZoomCenter(_inputs.DoubleScreenInput().PreviousPosition);
    }
    movement.ProcessTouch(first.PreviousPosition, first.Position, second.PreviousPosition, second.Position);
    movement.PostProcessMovement();
}

}  // namespace game
