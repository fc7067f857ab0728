#pragma once

#include <filesystem>
#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "engine/audio/audio_clip.h"

namespace engine {

// All sounds by name, loaded when needed. "MergeCommon" is the file MergeCommon.ogg, which the build makes from
// content/sounds/MergeCommon.sound. Long sounds like music are freed when nobody plays them. Of the short sounds, the
// latest are kept.
class AudioLibrary {
public:
    explicit AudioLibrary(std::filesystem::path folder, size_t keptBytes = 3 << 20)
        : _folder(std::move(folder)), _keptBytes(keptBytes) {}

    // Never null: a missing or damaged sound is silent, lasts no time and is logged once.
    std::shared_ptr<const AudioClip> Find(std::string_view name);

private:
    void Keep(const std::shared_ptr<const AudioClip>& clip);

    std::filesystem::path _folder;
    size_t _keptBytes;
    std::map<std::string, std::weak_ptr<const AudioClip>, std::less<>> _clips;
    std::vector<std::shared_ptr<const AudioClip>> _kept;  // the latest last
};

}  // namespace engine
