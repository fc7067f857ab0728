#pragma once

#include <optional>
#include <string>

namespace game::ApplicationUtility {

// Both happen when the running frame is over.
void Quit();
void Restart();

// The "versionCode" of content/version_info.json: nothing without that file, "-1" when it can't be read.
std::optional<std::string> ReadBundleVersion();
// The same, read once.
const std::optional<std::string>& GetBundleVersion();

}  // namespace game::ApplicationUtility
