#pragma once

#include <memory>
#include <mutex>
#include <span>
#include <vector>

#include "engine/audio/voice.h"

namespace engine {

// Mixes what is playing. The game says once a frame what that is; the device's thread asks for the sound.
class VoiceMixer {
public:
    // All sounds that play now: new ones begin, missing ones end. Copied under a lock that is held for moments only.
    void Show(std::span<const VoiceState> playing);

    // On the device's thread. What goes beyond the knee is bent, so that many sounds at once don't clip.
    static constexpr float kKnee = 0.8f;
    void Mix(std::span<AudioFrame> out, int rate);

private:
    void TakeOver();

    std::mutex _mutex;
    std::vector<VoiceState> _shown;
    bool _isNew = false;

    // The device thread's own.
    std::vector<VoiceState> _playing;
    std::vector<std::unique_ptr<Voice>> _voices;
    uint32_t _newest = 0;  // higher ids have not been heard yet; lower ones don't begin again when they are over
};

}  // namespace engine
