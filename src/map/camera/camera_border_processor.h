#pragma once

#include <vector>

#include "engine/math/plane.h"
#include "engine/scene/component.h"
#include "map/camera/border_line.h"

namespace engine {
class Camera;
}

namespace game {

struct CameraBorderParameters;
struct CameraSettings;

enum class BorderCheckType {
    Hard = 0,
    Soft = 1,
    ReturnToSoft = 2,  // moves a part of the way back to the soft border, in each frame
};

// Keeps the four corners of the view over the map.
class CameraBorderProcessor : public engine::Component {
public:
    void Init(const CameraSettings& settings);
    void CreateBorder(const CameraBorderParameters& parameters);

    // Moves the rig back so that each corner is inside. Returns whether it had to.
    bool CheckBorders(BorderCheckType type);

    bool AllowHardBorder() const { return _allowHardBorder; }
    const std::vector<engine::Vector2>& SoftBorderPoints() const { return _softBorderPoints; }
    const BorderLines& SoftBorderLines() const { return _softBorderLines; }
    const BorderLines& HardBorderLines() const { return _hardBorderLines; }
    engine::Plane GetPlane() const;

private:
    void CheckBorder(engine::Vector2 viewportCorner, BorderCheckType type);

    engine::Ref<engine::Object> _rootTransform;
    engine::Ref<engine::Camera> _attachedCamera;
    PlaneAxis _axis = PlaneAxis::XY;
    bool _allowHardBorder = false;
    bool _setBordersOnStart = false;
    float _returnToSoftBorderSpeed = 0;  // per second

    std::vector<engine::Vector2> _softBorderPoints;
    BorderLines _softBorderLines;
    BorderLines _hardBorderLines;

    RECORD_FROM(engine::Component, CameraBorderProcessor, _rootTransform, _attachedCamera, _axis, _allowHardBorder,
                _setBordersOnStart, _returnToSoftBorderSpeed)
};

}  // namespace game
