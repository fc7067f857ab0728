#pragma once

#include <cstdint>
#include <thread>

namespace engine {

class FrameLoop;
class VoiceMixer;

// Plays what a mixer mixes. Without a sound device it logs why and the game runs silently.
class AudioDevice {
public:
    explicit AudioDevice(VoiceMixer& mixer);
    ~AudioDevice();
    AudioDevice(const AudioDevice&) = delete;

private:
    void Open(VoiceMixer& mixer, FrameLoop& loop);

    uint32_t _device = 0;
    std::thread _opening;  // the search for a sound server takes a tenth of a second
};

}  // namespace engine
