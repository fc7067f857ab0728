/*
 * Passes the list of playing sounds from the game's thread to the device's and mixes them there.
 * Show leaves a copy under the lock. Mix first takes it over and matches it with the voices by id,
 * then adds these up and softens the sum.
 */
#include "engine/audio/voice_mixer.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

float Soften(float value) {
    constexpr float kKnee = VoiceMixer::kKnee;
    float size = std::abs(value);
    if (size <= kKnee) return value;
    // A size of 1 becomes 0.8 + 0.2 * tanh(1) = 0.95. The result never exceeds 1, and the slope is
    // the same on both sides of the knee.
    return std::copysign(kKnee + (1 - kKnee) * std::tanh((size - kKnee) / (1 - kKnee)), value);
}

}  // namespace

void VoiceMixer::Show(std::span<const VoiceState> playing) {
    std::lock_guard lock(_mutex);
    _shown.assign(playing.begin(), playing.end());
    _isNew = true;
}

void VoiceMixer::TakeOver() {
    {
        std::lock_guard lock(_mutex);
        if (!_isNew) return;
        _isNew = false;
        std::swap(_shown, _playing);
    }
    for (auto& voice : _voices) {
        auto state = std::ranges::find(_playing, voice->Id(), &VoiceState::Id);
        if (state == _playing.end()) {
            voice->Stop();
        } else {
            voice->Change(*state);
        }
    }
    uint32_t newest = _newest;
    for (const VoiceState& state : _playing) {
        // Compares with the old _newest, so several new sounds can come in any order of ids.
        if (state.Id <= _newest) continue;
        _voices.push_back(std::make_unique<Voice>(state));
        newest = std::max(newest, state.Id);
    }
    _newest = newest;
}

void VoiceMixer::Mix(std::span<AudioFrame> out, int rate) {
    TakeOver();
    std::ranges::fill(out, AudioFrame{});
    for (auto& voice : _voices) voice->AddTo(out.data(), out.size(), rate);
    std::erase_if(_voices, [](auto& voice) { return voice->IsOver(); });
    for (AudioFrame& f : out) f = {Soften(f.Left), Soften(f.Right)};
}

}  // namespace engine
