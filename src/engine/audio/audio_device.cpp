#include "engine/audio/audio_device.h"

#include <SDL.h>

#include "engine/audio/voice_mixer.h"
#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"

namespace engine {
namespace {

constexpr int kRate = 44100;
constexpr int kBlock = 512;  // frames; 12 ms from touch to sound

}  // namespace

AudioDevice::AudioDevice(VoiceMixer& mixer)
    : _opening(&AudioDevice::Open, this, std::ref(mixer), std::ref(FrameLoop::Current())) {}

void AudioDevice::Open(VoiceMixer& mixer, FrameLoop& loop) {
    SDL_AudioSpec wanted{};
    wanted.freq = kRate;
    wanted.format = AUDIO_F32SYS;
    wanted.channels = 2;
    wanted.samples = kBlock;
    wanted.userdata = &mixer;
    wanted.callback = [](void* mixer, Uint8* bytes, int length) {
        std::span out(reinterpret_cast<AudioFrame*>(bytes), static_cast<size_t>(length) / sizeof(AudioFrame));
        static_cast<VoiceMixer*>(mixer)->Mix(out, kRate);
    };
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) {
        _device = SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0);
        if (_device == 0) SDL_QuitSubSystem(SDL_INIT_AUDIO);
    }
    if (_device == 0) {
        loop.Post(
            [reason = std::string(SDL_GetError())] { LogInfo("No sound device, the game is silent: " + reason); });
        return;
    }
    SDL_PauseAudioDevice(_device, 0);
}

AudioDevice::~AudioDevice() {
    _opening.join();
    if (_device == 0) return;
    SDL_CloseAudioDevice(_device);
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

}  // namespace engine
