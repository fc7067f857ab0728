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

// Plays all sounds. There is only one, which exists as long as the frame loop. How long a sound plays is measured in
// the loop's time, so a run without a device, or with fixed frame times, behaves the same.
class Audio {
public:
    // `sounds` is the folder of Ogg files that the build makes.
    explicit Audio(std::filesystem::path sounds);
    ~Audio();
    Audio(const Audio&) = delete;
    static Audio& Current();

    // Opens the sound device. Before that, nothing is heard.
    void OpenDevice();
    // The sounds that are playing now. Valid until the next call.
    std::span<const VoiceState> Voices();
    // While the game is in the background, nothing is heard: music and other loops pause, all other sounds run on
    // silently.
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
