#pragma once

#include <filesystem>
#include <memory>
#include <span>
#include <vector>

#include "engine/audio/audio_library.h"
#include "engine/audio/audio_mixer.h"
#include "engine/audio/voice_mixer.h"

namespace engine {

class AudioDevice;
class AudioSource;

// Everything that sounds. One exists at a time, beside the frame loop and as long. How long a sound plays follows the
// loop's time, so that a run without a device, or with set frame times, goes exactly the same way.
class Audio {
public:
    // `sounds` is the folder of Ogg files that the build makes.
    explicit Audio(std::filesystem::path sounds);
    ~Audio();
    Audio(const Audio&) = delete;
    static Audio& Current();

    // Until then nothing is heard.
    void OpenDevice();
    // What sounds now; until the next call.
    std::span<const VoiceState> Voices();
    // While the game is in the background nothing is heard: music and other loops wait where they are, the rest passes.
    void SetResting(bool isResting);

    AudioLibrary Library;
    AudioMixer Mixer;

private:
    friend class AudioSource;
    void Begin(AudioSource& source) { _playing.push_back(&source); }
    void End(AudioSource& source) { std::erase(_playing, &source); }
    void Advance(float seconds);

    std::vector<AudioSource*> _playing;
    bool _isResting = false;
    uint32_t _lastVoice = 0;
    std::vector<VoiceState> _voices;
    VoiceMixer _output;
    std::unique_ptr<AudioDevice> _device;
};

}  // namespace engine
