/*
 * Pans shift a target, towards which PostProcessMovement eases the rig, while pinches and zooms
 * move the rig at once. Pan also records its steps and places a second target further on, to which
 * ProcessInertia glides. The rig, both targets, the velocity and the recorded steps are shared
 * state, so code that moves the rig directly must also settle where the targets go; otherwise the
 * next smooth step pulls the rig back.
 */
#include "map/camera/camera_movement_processor.h"

#include "engine/graphics/camera.h"
#include "engine/graphics/graphics.h"
#include "engine/loop/frame_loop.h"
#include "engine/math/interpolate.h"
#include "engine/scene/define_component.h"
#include "map/camera/camera_border_processor.h"
#include "map/camera/camera_raycaster.h"
#include "map/camera/camera_settings.h"

DEFINE_COMPONENT(game::CameraMovementProcessor)

namespace game {

using namespace engine;

namespace {

// If two fingers are closer together than this on the board, they only pan.
constexpr float kSmallestPinch = 0.01f;

}  // namespace

void CameraMovementProcessor::Init(const CameraSettings& settings) {
    // Steps left from an earlier drag would otherwise count in the next average.
    ClearPreviousMovements();
    SetPosition(settings.DefaultPosition);
}

void CameraMovementProcessor::SetZoomParameters(const ZoomParameters& parameters) {
    DefaultZoom = parameters.DefaultZoom;
    MinZoom = parameters.MinZoom;
    MaxZoom = parameters.MaxZoom;
}

// The zoom is kept in the camera itself, as its orthographic size or its distance behind the rig,
// and GetCameraHeight reads it from there. No limits apply here; ZoomAbout clamps before it calls
// this.
void CameraMovementProcessor::SetZoom(float zoom) {
    Camera& camera = *_attachedCamera;
    if (camera.IsOrthographic) {
        camera.OrthographicSize = zoom;
    } else {
        camera.Owner().SetLocalPosition(camera.Forward() * -zoom);
    }
}

float CameraMovementProcessor::GetCameraHeight() const {
    const Camera& camera = *_attachedCamera;
    if (camera.IsOrthographic) return camera.OrthographicSize;
    return Vector3::Distance(_rootTransform->Position(), camera.Owner().Position());
}

float CameraMovementProcessor::ClampZoom(float delta) const {
    float zoom = GetCameraHeight();
    // With limits of 3 and 8 and a zoom of 7, a delta of 2 becomes 1, and a delta of -5 becomes
    // -4.
    if (delta < 0 && zoom + delta < MinZoom) delta = MinZoom - zoom;
    if (delta > 0 && zoom + delta > MaxZoom) delta = MaxZoom - zoom;
    return delta;
}

Vector3 CameraMovementProcessor::Position() const { return _rootTransform->Position(); }

void CameraMovementProcessor::SetPosition(Vector3 position) {
    _rootTransform->SetPosition(position);
    // Without this, the next PostProcessMovement would ease the rig back to the old target.
    HoldTargetsAtRoot();
}

// The progress of the glide isn't reset here; the next Pan does that through AddMovementInstance.
void CameraMovementProcessor::ResetInertiaTarget() {
    _velocity = {};
    HoldTargetsAtRoot();
    _isInertiaAllowed = InertiaActive = false;
}

Vector3 CameraMovementProcessor::GetWorldPoint(Vector2 screenPoint) const {
    return CastOntoPlane(*_attachedCamera, kBoardPlane, screenPoint);
}

Vector3 CameraMovementProcessor::GetWorldDelta(Vector2 previous, Vector2 current) const {
    return GetWorldPoint(current) - GetWorldPoint(previous);
}

void CameraMovementProcessor::ProcessMovement(Vector2 previous, Vector2 current) {
    _isPinching = false;
    // The rig moves against the pointer, so that the board seems to follow it: a drag of 2 units
    // to the right shifts the target 2 to the left.
    Pan(-GetWorldDelta(previous, current));
    CheckBorders(BorderCheckType::Hard);
}

void CameraMovementProcessor::ProcessTouch(Vector2 firstPrevious, Vector2 firstCurrent, Vector2 secondPrevious,
                                           Vector2 secondCurrent) {
    Vector3 spanBefore = GetWorldDelta(secondPrevious, firstPrevious);
    Vector3 firstMovement = GetWorldDelta(firstPrevious, firstCurrent);
    Vector3 secondMovement = GetWorldDelta(secondPrevious, secondCurrent);
    // The mean of both fingers: if one moves 2 units and the other rests, the rig moves 1.
    Vector3 pan = -(firstMovement + secondMovement) / 2;

    // The span is the divisor of the ratio below, so it must not be close to zero.
    _isPinching = spanBefore.Length() > kSmallestPinch;
    if (!_isPinching) return Pan(pan);

    Vector3 offset = _moveWithZoom ? pan : Vector3{};
    // If both fingers rest or move at right angles to the span, the zoom stays as it is.
    bool movesAlongSpan = Vector3::Dot(firstMovement, spanBefore) != 0 || Vector3::Dot(secondMovement, spanBefore) != 0;
    if (_zoomEnabled && movesAlongSpan) {
        // A span that grows from 4 to 5 gives a ratio of 1.25; at a zoom of 8 the delta is -0.25 *
        // 8 = -2, which zooms in to 6.
        float ratio = GetWorldDelta(secondCurrent, firstCurrent).Length() / spanBefore.Length();
        Vector2 center = _useExternalZoomCenter ? _externalZoomCenter : (firstPrevious + secondPrevious) / 2;
        offset += ZoomAbout(center, (1 - ratio) * GetCameraHeight());
    }
    // The targets stay where they are, so each step back is partly undone by the smoothing.
    HoldTargetsAtRoot();
    _rootTransform->SetPosition(_rootTransform->Position() + offset);
    CheckBorders(BorderCheckType::Soft);
    // A pinch leaves no glide behind; only a later Pan allows one again.
    _isInertiaAllowed = false;
}

void CameraMovementProcessor::PostProcessMovement() {
    float smoothTime = _isPinching ? _pinchSmoothTime : _smoothTime;
    _rootTransform->SetPosition(SmoothDamp(_rootTransform->Position(), _targetPosition, _velocity, smoothTime,
                                           FrameLoop::Current().Clock().Delta, _smoothMaxSpeed));
    CheckBorders(BorderCheckType::Hard);
}

void CameraMovementProcessor::ProcessZoom(Vector2 zoomPosition, float delta) {
    if (!_zoomEnabled) return;
    ClearPreviousMovements();
    Vector3 offset = ZoomAbout(zoomPosition, delta);
    _rootTransform->SetPosition(_rootTransform->Position() + offset);
    CheckBorders(BorderCheckType::Soft);
    // This comes after the border check, so that the targets take the position which that check
    // leaves.
    HoldTargetsAtRoot();
    // Ends a glide, which would otherwise pull the view back to its old start.
    _inertiaStart = _inertiaTarget;
}

void CameraMovementProcessor::ProcessInertia() {
    if (!_inertiaEnabled || !_isInertiaAllowed) return;
    InertiaActive = true;
    // A progress of 0 means that a Pan came since the last glide step, so the glide starts from
    // where the rig is now.
    if (_inertiaProgress == 0) _inertiaStart = _rootTransform->Position();
    if (_inertiaProgress < _inertiaDuration) {
        _inertiaProgress += FrameLoop::Current().Clock().Delta;
        _targetPosition = Lerp(_inertiaStart, _inertiaTarget, _inertiaCurve.At(_inertiaProgress / _inertiaDuration));
        // The smoothing target travels with the rig, so PostProcessMovement doesn't work against
        // the glide.
        _rootTransform->SetPosition(_targetPosition);
        ClearPreviousMovements();
        CheckBorders(BorderCheckType::Soft);
    }
    // With a duration of 0 the branch above is skipped, so nothing is divided by it and the glide
    // ends at once.
    if (_inertiaProgress >= _inertiaDuration) ResetInertiaTarget();
}

void CameraMovementProcessor::AddMovementInstance(Vector3 movement) {
    _previousMovements[_nextMovement] = movement;
    // The index wraps around, so each new step replaces the oldest one.
    _nextMovement = (_nextMovement + 1) % _previousMovements.size();
    _inertiaProgress = 0;
}

Vector3 CameraMovementProcessor::CalculateAverageOfMovements() const {
    Vector3 sum;
    for (Vector3 movement : _previousMovements) sum += movement;
    // Empty places count as zero: after a single step of 3 units the average is 1, so a very short
    // drag glides less.
    return sum / static_cast<float>(_previousMovements.size());
}

void CameraMovementProcessor::CheckBorders(BorderCheckType type) {
    if (_bordersEnabled) _cameraBorder->CheckBorders(type);
}

void CameraMovementProcessor::Pan(Vector3 movement) {
    _targetPosition += movement;
    AddMovementInstance(movement);
    // With an average step of 0.2 and an _inertiaLength of 5, the glide ends 1 unit beyond the
    // target.
    _inertiaTarget = _targetPosition + CalculateAverageOfMovements() * _inertiaLength;
    _isInertiaAllowed = true;
}

void CameraMovementProcessor::HoldTargetsAtRoot() { _targetPosition = _inertiaTarget = _rootTransform->Position(); }

Vector3 CameraMovementProcessor::ZoomAbout(Vector2 screenPoint, float delta) {
    Vector2Int screen = Graphics::Current().ScreenSize();
    // Must be measured before SetZoom, because the same screen point lies elsewhere on the board
    // afterwards.
    Vector3 fromCenter = GetWorldDelta({screen.X / 2.0f, screen.Y / 2.0f}, screenPoint);
    float zoom = GetCameraHeight();
    delta = ClampZoom(delta);
    SetZoom(zoom + delta);
    // Going from zoom 8 to 6 about a point 4 units right of the centre returns 4 * 2 / 8 = 1 to
    // the right: the point is then 3 from the centre, and 3 + 1 is 4 again. The clamped delta is
    // used, so at a limit the rig stays put. The old zoom must not be 0.
    return fromCenter * (-delta / zoom);
}

}  // namespace game
