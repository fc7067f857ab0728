#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/files/readable_file.h"

namespace engine {

// A sound that is ready to be played. Whoever plays it must keep the pointer.
struct AudioClip {
    std::string Name;
    float Length = 0;  // seconds; 0 for a missing sound
    int Rate = 44100;

    // Short sounds are kept decoded, with left and right samples in turn. Long ones are kept as a file and decoded
    // while they play.
    std::vector<int16_t> Samples;
    ReadableFile Stream;

    size_t Bytes() const { return Samples.size() * sizeof(int16_t); }
    bool IsStreamed() const { return Stream.Size() > 0; }
};

// From an Ogg Vorbis file. Throws std::runtime_error.
AudioClip DecodeClip(std::string name, ReadableFile file);

}  // namespace engine
