#pragma once

#include <filesystem>
#include <string>
#include <vector>

#include "sound_source.h"

namespace game {

// The result for one clip.
struct BuiltClip {
    std::string Name;
    bool WasCurrent = false;  // unchanged since the last run
    double Length = 0;
    float PressedPeak = 0;
};

struct BuildResult {
    std::vector<BuiltClip> Clips;
    std::vector<std::string> Errors;
};

// Reads NAME.sound of `sources` with the instruments there. Throws what the parser throws.
SoundSource LoadSound(const std::filesystem::path& sources, const std::string& name);

// Converts every NAME.sound in `sources` into NAME.ogg in `output`. Unchanged clips stay as they are. Clips without a
// source are removed.
BuildResult BuildSounds(const std::filesystem::path& sources, const std::filesystem::path& output);

}  // namespace game
