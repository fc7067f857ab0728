#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace engine {

// A sound ready to be played. Whoever plays it holds it.
struct AudioClip {
    std::string Name;
    float Length = 0;  // seconds; 0 for a missing sound
    int Rate = 44100;

    // Short sounds are kept decoded, left and right in turn; long ones as the file's bytes, decoded while they play.
    std::vector<int16_t> Samples;
    std::string Stream;

    size_t Bytes() const { return Samples.size() * sizeof(int16_t) + Stream.size(); }
    bool IsStreamed() const { return !Stream.empty(); }
};

// From the bytes of an Ogg Vorbis file. Throws std::runtime_error.
AudioClip DecodeClip(std::string name, std::string bytes);

}  // namespace engine
