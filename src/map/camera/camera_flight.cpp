/*
 * Holds the state of one camera flight from Begin to End: the blocked gestures, the target, the
 * zoom and the time spent. The tween given to Run moves the rig, while Advance ties the zoom to
 * the distance covered.
 */
#include "map/camera/camera_flight.h"

#include "engine/loop/frame_loop.h"
#include "engine/math/interpolate.h"
#include "engine/scene/define_component.h"
#include "map/camera/camera_border_processor.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_movement_processor.h"

DEFINE_COMPONENT(game::CameraFlight)

namespace game {

using namespace engine;

void CameraFlight::Begin(Object* target, std::optional<float> targetZoom) {
    _inputProcessor->AddBlocker(this);
    _target = target;
    _startingPosition = _previousPosition = _rootTransform->Position();
    _startingZoom = _movementProcessor->GetCameraHeight();
    _targetZoom = targetZoom.value_or(_startingZoom);
    _elapsed = 0;
}

void CameraFlight::Run(Tween tween, std::function<void()> onStep, std::function<void()> onComplete) {
    _tween = tween.Ease(_movementCurve).BoundTo(*this).OnStep(std::move(onStep)).OnComplete(std::move(onComplete));
}

void CameraFlight::Advance() {
    Vector3 position = _rootTransform->Position();
    // The zoom depends on the way covered, not on time: from 10 to 6, it is 8 when the rig is
    // halfway. The target's present position counts, so a moving target changes the share.
    float done = InverseLerp(_startingPosition, _target->Position(), position);
    _movementProcessor->SetZoom(Lerp(_startingZoom, _targetZoom, done));
    // IsStuck compares with this position, so it must be asked before Advance in a step.
    // Afterwards it would find no movement.
    _previousPosition = position;
    _elapsed += FrameLoop::Current().Clock().Delta;
}

void CameraFlight::End() {
    _tween.Kill();
    _inputProcessor->RemoveBlocker(this);
    _target = nullptr;
    _elapsed = 0;
}

bool CameraFlight::IsStuck() const {
    return Vector3::Distance(_rootTransform->Position(), _previousPosition) < _minMoveThreshold;
}

// Reads the target, so the caller must rule out null first.
bool CameraFlight::IsTargetNear(Vector3 point) const {
    return Vector3::Distance(_target->Position(), point) < _stopDistance;
}

}  // namespace game
