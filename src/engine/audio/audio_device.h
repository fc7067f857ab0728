#pragma once

#include <cstdint>

namespace engine {

class VoiceMixer;

// Plays what a mixer mixes. Without a sound device it logs why and the game runs silently.
class AudioDevice {
public:
    explicit AudioDevice(VoiceMixer& mixer);
    ~AudioDevice();
    AudioDevice(const AudioDevice&) = delete;

private:
    uint32_t _device = 0;
};

}  // namespace engine
