#pragma once

#include <filesystem>

#include "content_sources.h"

namespace game {

// Writes BinConfigs/config.bin and BinConfigs/Locales.bin, each only when it has changed. Where records break a rule,
// it writes nothing. Pictures and templates don't matter here.
Faults BuildContent(const std::filesystem::path& contentFolder, const std::filesystem::path& outputFolder);

// Every check, on the content of this build. Needs a running engine with an active scene.
Faults CheckContent();

}  // namespace game
