/*
 * Casts the camera's ray through a screen point onto a plane given by the caller or set in the
 * component.
 */
#include "map/camera/camera_raycaster.h"

#include "engine/graphics/camera.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::CameraRaycaster)

namespace game {

using namespace engine;

Vector3 CastOntoPlane(const Camera& camera, const Plane& plane, Vector2 screenPoint) {
    return plane.Meet(camera.ScreenPointToRay(screenPoint));
}

Vector3 CameraRaycaster::GetWorldPosition(Vector2 screenPoint) const {
    // The recorded normal may have any length, so it is scaled to 1 first.
    return CastOntoPlane(*_camera, {_normal.Unit(), _direction}, screenPoint);
}

}  // namespace game
