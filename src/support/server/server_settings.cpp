/*
 * Defines the records for the server settings and takes the version from the engine's application
 * constant.
 */
#include "support/server/server_settings.h"

#include "engine/device/device.h"
#include "engine/records/define.h"

DEFINE_RECORD(game::ServerSettings)
DEFINE_RECORD(game::ConnectionSetting)

namespace game {

std::string_view ServerSettings::Version() { return engine::Device::kApplicationVersion; }

}  // namespace game
