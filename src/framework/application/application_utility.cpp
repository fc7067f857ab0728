/*
 * Passes quit and restart on to the device, and reads the build's version from a JSON file in the
 * resources. The version can be read afresh, or taken from a copy that is kept after the first
 * request.
 */
#include "framework/application/application_utility.h"

#include "engine/device/device.h"
#include "engine/json/record_json.h"
#include "engine/records/define.h"
#include "engine/resources/resources.h"

namespace game {

struct VersionInfo {
    std::optional<std::string> versionCode;

    RECORD(VersionInfo, versionCode)
};

}  // namespace game

DEFINE_RECORD(game::VersionInfo)

namespace game::ApplicationUtility {

using namespace engine;

void Quit() { Device::Current().Quit(); }

void Restart() { Device::Current().Restart(); }

std::optional<std::string> ReadBundleVersion() {
    try {
        std::optional<std::string> text = Resources::Current().Read("version_info", ".json");
        return text ? FromJson<VersionInfo>(*text).versionCode : std::nullopt;
    } catch (const std::exception&) {
        // Broken JSON ends here as well as a failed read, so callers get a text and no exception.
        return "-1";
    }
}

const std::optional<std::string>& GetBundleVersion() {
    // Whatever the first call finds is kept until the program ends, even an empty result or "-1".
    static const std::optional<std::string> version = ReadBundleVersion();
    return version;
}

}  // namespace game::ApplicationUtility
