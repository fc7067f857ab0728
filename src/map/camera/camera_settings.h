#pragma once

#include <string>
#include <vector>

#include "map/camera/camera_border_parameters.h"

namespace game {

// What ZoomParameters::Value is compared with.
enum class ZoomProgressType { Level = 0, AreaIndex = 1 };
ENUM_NAMES(ZoomProgressType, Level, AreaIndex)

// A zoom value is half the height of the view in world units: a larger one shows more.
struct ZoomParameters {
    int Value = 0;
    float DefaultZoom = 0;
    float MinZoom = 0;
    float MaxZoom = 0;
    RECORD(ZoomParameters, Value, DefaultZoom, MinZoom, MaxZoom)
};

struct CameraSettings {
    game::ZoomProgressType ZoomProgressType = game::ZoomProgressType::Level;
    std::vector<game::ZoomParameters> ZoomParameters;  // the last entry that applies is used
    CameraBorderParameters BorderParameters;
    engine::Vector3 DefaultPosition;
    // Touches in these margins don't count. As shares of the screen.
    float LockedZoneWidth = 0;
    float LockedZoneHeight = 0;
    RECORD(CameraSettings, ZoomProgressType, ZoomParameters, BorderParameters, DefaultPosition, LockedZoneWidth,
           LockedZoneHeight)
};

struct CameraMapLevelSettingsData {
    std::string Id;
    CameraSettings Settings;
    RECORD(CameraMapLevelSettingsData, Id, Settings)
};

struct CameraMapLevelSettings {
    std::vector<CameraMapLevelSettingsData> MapLevelSettings;
    RECORD(CameraMapLevelSettings, MapLevelSettings)
};

}  // namespace game
