#pragma once

#include <optional>

#include "engine/math/curve.h"
#include "engine/math/vector.h"
#include "engine/motion/tween.h"
#include "engine/scene/component.h"

namespace game {

class CameraBorderProcessor;
class CameraInputProcessor;
class CameraMovementProcessor;

// The common part of focus and follow: the camera flies to a target, and ignores the player's gestures meanwhile.
class CameraFlight : public engine::Component {
public:
    // If false, only requests that ignore this are carried out.
    bool IsActive = true;

protected:
    void Begin(engine::Object* target, std::optional<float> targetZoom);
    // Stores the tween that moves the rig. Calls back after each of its steps, and at its end.
    void Run(engine::Tween tween, std::function<void()> onStep, std::function<void()> onComplete);
    // Changes the zoom according to the part of the way that is done. Call this once a frame.
    void Advance();
    void End();

    bool IsStuck() const;
    bool IsOverdue() const { return _elapsed > _followDuration; }
    bool IsTargetNear(engine::Vector3 point) const;

    engine::Ref<CameraInputProcessor> _inputProcessor;
    engine::Ref<CameraMovementProcessor> _movementProcessor;
    engine::Ref<CameraBorderProcessor> _borderProcessor;
    engine::Ref<engine::Object> _rootTransform;
    float _minMoveThreshold = 0;
    float _stopDistance = 0;
    float _followDuration = 0;
    engine::Curve _movementCurve{{{0, 0, 1, 1}, {1, 1, 1, 1}}};
    engine::Ref<engine::Object> _target;

private:
    engine::Tween _tween;
    engine::Vector3 _startingPosition;
    engine::Vector3 _previousPosition;
    float _startingZoom = 0;
    float _targetZoom = 0;
    float _elapsed = 0;

    RECORD_FROM(engine::Component, CameraFlight, _inputProcessor, _movementProcessor, _borderProcessor, _rootTransform,
                _minMoveThreshold, _stopDistance, _followDuration, _movementCurve)
};

}  // namespace game
