#pragma once

#include <optional>
#include <string>

namespace game::ApplicationUtility {

// Both take effect at the end of the running frame.
void Quit();
void Restart();

// The "versionCode" of content/version_info.json. Empty without that file, "-1" when it can't be read.
std::optional<std::string> ReadBundleVersion();
// The same, but the file is read only once.
const std::optional<std::string>& GetBundleVersion();

}  // namespace game::ApplicationUtility
