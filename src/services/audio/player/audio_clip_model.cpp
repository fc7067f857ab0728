#include "services/audio/player/audio_clip_model.h"

#include "engine/random/random.h"
#include "engine/resources/settings.h"
#include "engine/scene/define_component.h"

DEFINE_RECORD(game::AudioClipModel)
DEFINE_RECORD(game::SoundList)
DEFINE_COMPONENT(game::AudioClips)

using namespace engine;

namespace game {

void AudioClipModel::ApplyTo(AudioSource& source) const {
    // Not the game's own source of chance: another take of a sound must not change what a chest holds.
    static Random takes;
    source.Clip = Clips.empty() ? AudioClipRef() : Clips[takes.Below(0, static_cast<int>(Clips.size()))];
    source.Volume = Volume;
    source.Group = Mixer;
    source.Mute = Mute;
    source.Loop = Loop;
    source.Priority = Priority;
    source.Pitch = Pitch;
    source.StereoPan = StereoPan;
    source.SpatialBlend = SpatialBlend;
    source.DopplerLevel = DopplerLevel;
    source.Spread = Spread;
    source.Rolloff = VolumeRolloff;
    source.MinDistance = MinDistance;
    source.MaxDistance = MaxDistance;
}

void AudioClips::OnCreated() {
    for (const SoundList& list : LoadAllSettings<SoundList>())
        _sounds.insert(_sounds.end(), list.Sounds.begin(), list.Sounds.end());
}

}  // namespace game
