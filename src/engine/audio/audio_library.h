#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <string_view>

#include "engine/audio/audio_clip.h"

namespace engine {

// All sounds by name, loaded when they are first asked for. "MergeCommon" is the file MergeCommon.ogg, which the build
// makes from content/sounds/MergeCommon.sound.
class AudioLibrary {
public:
    explicit AudioLibrary(std::filesystem::path folder) : _folder(std::move(folder)) {}

    // Never null: a missing or damaged sound is silent, lasts no time and is logged once.
    const AudioClip* Find(std::string_view name);

private:
    std::filesystem::path _folder;
    std::map<std::string, AudioClip, std::less<>> _clips;
};

}  // namespace engine
