/*
 * Chooses the store link for the configured platform and passes links to the shell.
 */
#include "services/device/links.h"

#include "engine/device/device.h"
#include "engine/device/shell.h"
#include "engine/records/define.h"

DEFINE_RECORD(game::LinkSettings)

namespace game {

using namespace engine;

std::string Links::Store() const {
    if (Platform() == StorePlatform::Ios) return _settings.AppStore;
    // An empty prefix must give an empty link, or the identifier alone would pass the check in
    // Open.
    if (Platform() != StorePlatform::Android || _settings.AndroidStore.empty()) return {};
    return _settings.AndroidStore + std::string(Device::kApplicationIdentifier);
}

bool Links::Open(const std::string& link) const { return !link.empty() && _shell.OpenLink(link); }

}  // namespace game
