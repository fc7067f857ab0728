/*
 * Chooses a clip for a sound event and copies the event's settings to a source. ApplyTo takes the
 * index from PickClip, which remembers it in _lastClip for the next call. AudioClips joins its own
 * events with those of the SoundList settings.
 */
#include "services/audio/player/audio_clip_model.h"

#include <algorithm>

#include "engine/random/random.h"
#include "engine/resources/settings.h"
#include "engine/scene/define_component.h"

DEFINE_RECORD(game::AudioClipModel)
DEFINE_RECORD(game::SoundList)
DEFINE_COMPONENT(game::AudioClips)

using namespace engine;

namespace game {

int AudioClipModel::PickClip(int set) const {
    // A separate random generator, so that sounds don't influence the game's draws.
    static Random takes;
    const int count = static_cast<int>(Clips.size()), sets = std::max(1, Sets);
    set = std::clamp(set, 0, sets - 1);
    // Integer division leaves no clip out: 7 clips in 3 sets begin at 0, 2 and 4, and the sets
    // have 2, 2 and 3 clips.
    const int first = count * set / sets;
    const int size = std::max(1, count * (set + 1) / sets - first);
    const int last = _lastClip - first;
    // Never the same clip twice in a row.
    const bool wasHere = last >= 0 && last < size && size > 1;
    // With first 4, size 3 and clip 5 played before, last is 1. Adding 1 or 2 and wrapping gives
    // clip 6 or 4, not 5.
    return _lastClip = first + (wasHere ? (last + takes.Below(1, size)) % size : takes.Below(0, size));
}

void AudioClipModel::ApplyTo(AudioSource& source, int set) const {
    // PickClip returns 0 even without clips, and at would then throw.
    source.Clip = Clips.empty() ? AudioClipRef() : Clips.at(PickClip(set));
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
