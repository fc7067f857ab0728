/*
 * Finds groups by name and turns their decibels into factors for the samples. A group's enum value
 * is its index in the array of volumes, so the two must keep the same order and size.
 */
#include "engine/audio/audio_mixer.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

// -1 for an unknown name.
int64_t IndexOf(std::string_view name) {
    std::span<const EnumName> names = DescribeEnum(AudioGroup());
    auto found = std::ranges::find(names, name, &EnumName::Name);
    return found == names.end() ? -1 : found->Value;
}

// -20 gives 10^-1 = 0.1. At -80 the formula would still leave 0.0001, so kSilence gets an exact 0.
float ToGain(float decibels) { return decibels <= AudioMixer::kSilence ? 0 : std::pow(10.f, decibels / 20); }

}  // namespace

bool AudioMixer::GetVolume(std::string_view group, float& decibels) const {
    int64_t index = IndexOf(group);
    if (index < 0) return false;
    decibels = _decibels[index];
    return true;
}

bool AudioMixer::SetVolume(std::string_view group, float decibels) {
    int64_t index = IndexOf(group);
    if (index < 0) return false;
    _decibels[index] = decibels;
    return true;
}

float AudioMixer::Gain(AudioGroup group) const {
    float master = ToGain(_decibels[0]);
    // Master's own sounds must not get its volume twice.
    return group == AudioGroup::Master ? master : master * ToGain(_decibels[static_cast<size_t>(group)]);
}

}  // namespace engine
