#pragma once

#include "engine/math/plane.h"
#include "engine/scene/component.h"

namespace engine {
class Camera;
}

namespace game {

inline constexpr engine::Plane kBoardPlane{{0, 0, -1}, 0};

// Where the camera's ray through a screen point meets a plane.
engine::Vector3 CastOntoPlane(const engine::Camera& camera, const engine::Plane& plane, engine::Vector2 screenPoint);

// Turns screen points into points of the board.
class CameraRaycaster : public engine::Component {
public:
    engine::Vector3 GetWorldPosition(engine::Vector2 screenPoint) const;

private:
    engine::Ref<engine::Camera> _camera;
    engine::Vector3 _normal = kBoardPlane.Normal;
    float _direction = kBoardPlane.Distance;

    RECORD_FROM(engine::Component, CameraRaycaster, _camera, _normal, _direction)
};

}  // namespace game
