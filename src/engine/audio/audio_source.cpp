/*
 * Keeps the clock of a playing sound and describes it as a VoiceState. Play takes a fresh voice id
 * and signs on with Audio, Stop signs off, and Advance moves the time on until the clip is over.
 * An id of 0 means that nothing plays, so _voice and _playing are cleared together.
 */
#include "engine/audio/audio_source.h"

#include <algorithm>
#include <cmath>

#include "engine/audio/audio.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"

DEFINE_COMPONENT(engine::AudioSource)

namespace engine {

void AudioSource::Play(float from) {
    std::shared_ptr<const AudioClip> clip = Clip.Get();
    Stop();
    // Stop() has come first, so a Play that fails here still ends the earlier sound. A length of 0
    // would make fmod return NaN.
    if (!clip || clip->Length == 0 || !IsEnabled() || !Owner().IsActive()) return;
    _playing = clip;
    _time = std::fmod(from, clip->Length);
    BeginVoice();
    Audio::Current().Begin(*this);
}

void AudioSource::BeginVoice() {
    _voice = ++Audio::Current()._lastVoice;
    _from = _time;
}

void AudioSource::Stop() {
    if (!IsPlaying()) return;
    _voice = 0;
    _playing = nullptr;
    Audio::Current().End(*this);
}

bool AudioSource::Advance(float seconds) {
    _time += seconds * std::max(0.f, Pitch);
    if (_time < _playing->Length) return true;
    if (Loop) {
        _time = std::fmod(_time, _playing->Length);
        return true;
    }
    _voice = 0;
    _playing = nullptr;
    return false;
}

VoiceState AudioSource::State() const {
    float gain = Mute ? 0 : std::clamp(Volume, 0.f, 1.f) * Audio::Current().Mixer.Gain(Group);
    // A pan of 0.5 leaves the right side at full gain and halves the left.
    return {.Id = _voice,
            .Clip = _playing,
            .From = _from,
            .Loops = Loop,
            .Left = gain * std::min(1.f, 1 - StereoPan),
            .Right = gain * std::min(1.f, 1 + StereoPan),
            .Pitch = Pitch};
}

}  // namespace engine
