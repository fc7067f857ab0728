#pragma once

#include <array>
#include <cstdint>
#include <string_view>

#include "engine/records/describe.h"

namespace engine {

// Groups of sounds with a common volume. Master contains them all.
enum class AudioGroup : uint8_t { Master, Music, Sound };
ENUM_NAMES(AudioGroup, Master, Music, Sound)

// The volumes of the groups, in decibels: 0 is as recorded, kSilence can't be heard.
class AudioMixer {
public:
    static constexpr float kSilence = -80;

    // By the group's name. False when there is no such group.
    bool GetVolume(std::string_view group, float& decibels) const;
    bool SetVolume(std::string_view group, float decibels);

    // The factor for the sounds of a group.
    float Gain(AudioGroup group) const;

private:
    // The music is quieter than the sounds of the player's actions.
    std::array<float, 3> _decibels{0, -4, 0};
};

}  // namespace engine
