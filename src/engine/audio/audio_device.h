#pragma once

#include <condition_variable>
#include <mutex>
#include <thread>

namespace engine {

class FrameLoop;
class VoiceMixer;

// Plays the output of a mixer. If there is no sound device, this logs the reason, and the game is silent until a sound
// server starts. A device that is lost later, for example when the server restarts, is opened again.
class AudioDevice {
public:
    explicit AudioDevice(VoiceMixer& mixer);
    ~AudioDevice();
    AudioDevice(const AudioDevice&) = delete;

private:
    void KeepOpen(VoiceMixer& mixer, FrameLoop& loop);

    std::mutex _mutex;
    std::condition_variable _ending;
    bool _isEnding = false;
    std::thread _keeper;  // the search for a sound server takes a tenth of a second
};

}  // namespace engine
