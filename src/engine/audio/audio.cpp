#include "engine/audio/audio.h"

#include <algorithm>
#include <stdexcept>

#include "engine/audio/audio_device.h"
#include "engine/audio/audio_source.h"
#include "engine/loop/frame_loop.h"

namespace engine {
namespace {

Audio* current = nullptr;

}  // namespace

Audio::Audio(std::filesystem::path sounds) : Library(std::move(sounds)) {
    if (current) throw std::logic_error("There is an Audio already");
    current = this;
    FrameLoop& loop = FrameLoop::Current();
    loop.On(Phase::Posted, [this, &loop] { Advance(loop.Clock().UnscaledDelta); });
    loop.On(Phase::Draw, [this] {
        if (_device) _output.Show(Voices());
    });
}

Audio::~Audio() {
    _device.reset();  // first, since its thread still mixes
    current = nullptr;
}

Audio& Audio::Current() {
    if (!current) throw std::logic_error("Sounds need an Audio: make one beside the frame loop");
    return *current;
}

void Audio::OpenDevice() { _device = std::make_unique<AudioDevice>(_output); }

void Audio::SetResting(bool isResting) {
    if (_isResting && !isResting) std::ranges::for_each(_playing, &AudioSource::BeginVoice);
    _isResting = isResting;
}

void Audio::Advance(float seconds) {
    std::erase_if(_playing, [this, seconds](AudioSource* source) {
        return !(_isResting && source->Loop) && !source->Advance(seconds);
    });
}

std::span<const VoiceState> Audio::Voices() {
    _voices.clear();
    if (_isResting) return _voices;
    for (const AudioSource* source : _playing) _voices.push_back(source->State());
    return _voices;
}

}  // namespace engine
