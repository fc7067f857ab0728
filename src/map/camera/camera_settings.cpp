/*
 * Defines the records through which the camera's settings for the map levels are described.
 */
#include "map/camera/camera_settings.h"

#include "engine/math/vector_text.h"
#include "engine/records/define.h"

DEFINE_RECORD(game::CameraBorderParameters)
DEFINE_RECORD(game::ZoomParameters)
DEFINE_RECORD(game::CameraSettings)
DEFINE_RECORD(game::CameraMapLevelSettingsData)
DEFINE_RECORD(game::CameraMapLevelSettings)
