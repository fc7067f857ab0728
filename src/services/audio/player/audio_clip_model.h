#pragma once

#include <string>
#include <vector>

#include "engine/audio/audio_source.h"

namespace game {

// One sound event: the clips that can be played for it, and how.
struct AudioClipModel {
    std::string Id;
    std::vector<engine::AudioClipRef> Clips;  // one is chosen at random each time; without clips there is no sound
    // The clips can be divided into several sets of equal size, one after another. Whoever plays the sound chooses the
    // set: by the level of a merge, or by the time of day.
    int Sets = 1;
    float Volume = 1;
    engine::AudioGroup Mixer = engine::AudioGroup::Sound;
    bool Mute = false;
    bool Loop = false;
    int Priority = 128;
    float Pitch = 1;
    float StereoPan = 0;
    float SpatialBlend = 0;
    float DopplerLevel = 1;
    float Spread = 0;
    engine::AudioRolloff VolumeRolloff{};
    float MinDistance = 1;
    float MaxDistance = 500;
    RECORD(AudioClipModel, Id, Clips, Sets, Volume, Mixer, Mute, Loop, Priority, Pitch, StereoPan, SpatialBlend,
           DopplerLevel, Spread, VolumeRolloff, MinDistance, MaxDistance)

    // If `set` is too high, the last one is used.
    void ApplyTo(engine::AudioSource& source, int set = 0) const;

private:
    int PickClip(int set) const;

    mutable int _lastClip = -1;
};

// The sound events of one feature, in content/settings/SoundList/.
struct SoundList {
    std::vector<AudioClipModel> Sounds;
    RECORD(SoundList, Sounds)
};

// All sound events: those of this component, and those of every SoundList.
class AudioClips : public engine::Component {
public:
    const std::vector<AudioClipModel>& Sounds() const { return _sounds; }

private:
    void OnCreated() override;

    std::vector<AudioClipModel> _sounds;
    RECORD_FROM(engine::Component, AudioClips, _sounds)
};

}  // namespace game
