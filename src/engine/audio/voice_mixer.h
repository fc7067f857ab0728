#pragma once

#include <memory>
#include <mutex>
#include <span>
#include <vector>

#include "engine/audio/voice.h"

namespace engine {

// Mixes the playing sounds. Once a frame, the game tells which these are. The device's thread asks for the result.
class VoiceMixer {
public:
    // Takes all sounds that play now: starts new ones and ends missing ones. The lock is held only for a copy.
    void Show(std::span<const VoiceState> playing);

    // Called on the device's thread. Volumes above the knee are compressed, so that many sounds at once don't clip.
    static constexpr float kKnee = 0.8f;
    void Mix(std::span<AudioFrame> out, int rate);

private:
    void TakeOver();

    std::mutex _mutex;
    std::vector<VoiceState> _shown;
    bool _isNew = false;

    // Used only by the device's thread.
    std::vector<VoiceState> _playing;
    std::vector<std::unique_ptr<Voice>> _voices;
    uint32_t _newest = 0;  // sounds with a higher id are new; the others don't start again when they have ended
};

}  // namespace engine
