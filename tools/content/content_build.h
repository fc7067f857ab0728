#pragma once

#include <filesystem>

#include "content_sources.h"

namespace game {

// Writes BinConfigs/config.bin and BinConfigs/Locales.bin, each only if it has changed. If records break a rule,
// nothing is written. Pictures and templates aren't checked here.
Faults BuildContent(const std::filesystem::path& contentFolder, const std::filesystem::path& outputFolder);

// Runs all checks on the content of this build. Needs a running engine with an active scene.
Faults CheckContent();

}  // namespace game
