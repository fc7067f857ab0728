#pragma once

#include <array>

#include "engine/math/curve.h"
#include "engine/math/vector.h"
#include "engine/scene/component.h"

namespace engine {
class Camera;
}

namespace game {

class CameraBorderProcessor;
enum class BorderCheckType;
struct CameraSettings;
struct ZoomParameters;

// Pans, throws and zooms the rig. Positions are points on the screen. A larger zoom value shows more of the board.
class CameraMovementProcessor : public engine::Component {
public:
    float DefaultZoom = 0;
    float MinZoom = 0;
    float MaxZoom = 0;
    bool InertiaActive = false;

    void Init(const CameraSettings& settings);
    void SetZoomParameters(const ZoomParameters& parameters);
    void SetZoom(float zoom);
    // The present zoom value.
    float GetCameraHeight() const;
    // The part of a zoom change that is within the limits.
    float ClampZoom(float delta) const;
    // The point about which a pinch zooms.
    void SetZoomCenter(engine::Vector2 screenPoint) { _externalZoomCenter = screenPoint; }
    engine::Vector3 Position() const;
    void SetPosition(engine::Vector3 position);
    // Stops all movements where they are.
    void ResetInertiaTarget();

    engine::Vector3 GetWorldPoint(engine::Vector2 screenPoint) const;
    engine::Vector3 GetWorldDelta(engine::Vector2 previous, engine::Vector2 current) const;

    // A pan by one pointer, and a pan or pinch by one or two fingers. PostProcessMovement follows each.
    void ProcessMovement(engine::Vector2 previous, engine::Vector2 current);
    void ProcessTouch(engine::Vector2 firstPrevious, engine::Vector2 firstCurrent, engine::Vector2 secondPrevious,
                      engine::Vector2 secondCurrent);
    // Moves the rig one smooth step towards its target.
    void PostProcessMovement();
    // Zooms around this point of the screen, so that the board below it doesn't move.
    void ProcessZoom(engine::Vector2 zoomPosition, float delta);
    // One frame of the glide after a drag.
    void ProcessInertia();

    // The last three steps of a drag determine how far the view glides.
    void AddMovementInstance(engine::Vector3 movement);
    engine::Vector3 CalculateAverageOfMovements() const;
    void ClearPreviousMovements() { _previousMovements = {}; }

private:
    void CheckBorders(BorderCheckType type);
    void Pan(engine::Vector3 movement);
    void HoldTargetsAtRoot();
    // Changes the zoom, and returns how the rig must move so that the board below this point stays in place.
    engine::Vector3 ZoomAbout(engine::Vector2 screenPoint, float delta);

    engine::Ref<engine::Object> _rootTransform;
    engine::Ref<CameraBorderProcessor> _cameraBorder;
    engine::Ref<engine::Camera> _attachedCamera;
    bool _inertiaEnabled = true;
    bool _zoomEnabled = true;
    bool _bordersEnabled = true;
    bool _moveWithZoom = true;
    bool _useExternalZoomCenter = false;
    float _smoothTime = 0;
    float _pinchSmoothTime = 0;  // with a longer time, less of a pinch is undone
    float _smoothMaxSpeed = 1000;
    float _inertiaLength = 0;  // how many steps of the drag the glide is long
    float _inertiaDuration = 0;
    engine::Curve _inertiaCurve{{{0, 0, 1, 1}, {1, 1, 1, 1}}};

    std::array<engine::Vector3, 3> _previousMovements;
    size_t _nextMovement = 0;
    engine::Vector3 _targetPosition;
    engine::Vector3 _velocity;
    engine::Vector2 _externalZoomCenter;
    bool _isPinching = false;
    bool _isInertiaAllowed = false;
    float _inertiaProgress = 0;
    engine::Vector3 _inertiaStart;
    engine::Vector3 _inertiaTarget;

    RECORD_FROM(engine::Component, CameraMovementProcessor, _rootTransform, _cameraBorder, _attachedCamera,
                _inertiaEnabled, _zoomEnabled, _bordersEnabled, _moveWithZoom, _useExternalZoomCenter, _smoothTime,
                _pinchSmoothTime, _smoothMaxSpeed, _inertiaLength, _inertiaDuration, _inertiaCurve)
};

}  // namespace game
