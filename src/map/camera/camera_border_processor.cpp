/*
 * Casts a ray through each corner of the view onto the plane and shifts the rig by the amount that
 * the corner lies beyond the chosen border. CreateBorder builds both borders; Init calls it only
 * if the component is set up that way. Until then the edges have no length, and no corner counts
 * as outside.
 */
#include "map/camera/camera_border_processor.h"

#include "engine/graphics/camera.h"
#include "engine/loop/frame_loop.h"
#include "engine/math/interpolate.h"
#include "engine/scene/define_component.h"
#include "map/camera/camera_raycaster.h"
#include "map/camera/camera_settings.h"

DEFINE_COMPONENT(game::CameraBorderProcessor)

namespace game {

using namespace engine;

void CameraBorderProcessor::Init(const CameraSettings& settings) {
    if (_setBordersOnStart) CreateBorder(settings.BorderParameters);
}

void CameraBorderProcessor::CreateBorder(const CameraBorderParameters& parameters) {
    _softBorderPoints = parameters.BorderPoints;
    _softBorderLines = MakeBorderLines(parameters.BorderPoints, _axis);
    _hardBorderLines = MakeBorderLines(parameters.HardBorderPoints, _axis);
}

Plane CameraBorderProcessor::GetPlane() const { return _axis == PlaneAxis::XY ? kBoardPlane : Plane{{0, 1, 0}, 0}; }

bool CameraBorderProcessor::CheckBorders(BorderCheckType type) {
    if (type == BorderCheckType::Hard && !_allowHardBorder) type = BorderCheckType::Soft;
    Vector3 before = _rootTransform->Position();
    // The corners go one after another, and each ray is cast after the shifts for the corners
    // before it.
    for (Vector2 corner : {Vector2{0, 0}, Vector2{0, 1}, Vector2{1, 1}, Vector2{1, 0}}) CheckBorder(corner, type);
    return _rootTransform->Position() != before;
}

void CameraBorderProcessor::CheckBorder(Vector2 viewportCorner, BorderCheckType type) {
    Vector3 corner = GetPlane().Meet(_attachedCamera->ViewportPointToRay(viewportCorner));
    Vector3 offset = Overflow(type == BorderCheckType::Hard ? _hardBorderLines : _softBorderLines, corner);
    if (offset.SquaredLength() == 0) return;
    if (type == BorderCheckType::ReturnToSoft) {
        // At a speed of 5 and a frame of 0.02 seconds, a tenth of the overflow is undone. The
        // clamp keeps a long frame from overshooting.
        offset *= Clamp01(_returnToSoftBorderSpeed * FrameLoop::Current().Clock().Delta);
    }
    _rootTransform->SetPosition(_rootTransform->Position() + offset);
}

}  // namespace game
