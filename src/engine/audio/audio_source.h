#pragma once

#include "engine/audio/audio_clip_ref.h"
#include "engine/audio/audio_mixer.h"
#include "engine/audio/voice.h"
#include "engine/scene/component.h"

namespace engine {

enum class AudioRolloff : uint8_t { Logarithmic, Linear, Custom };
ENUM_NAMES(AudioRolloff, Logarithmic, Linear, Custom)

// Plays one sound at a time. Changes take effect at once.
class AudioSource : public Component {
public:
    AudioClipRef Clip;
    float Volume = 1;
    AudioGroup Group = AudioGroup::Master;
    bool Mute = false;  // continues without being heard
    bool Loop = false;
    float Pitch = 1;      // 2 is an octave higher, and twice as fast
    float StereoPan = 0;  // -1 left, 1 right

    // These values have no effect. The board is flat and near, so the distance doesn't matter.
    int Priority = 128;
    float SpatialBlend = 0;
    float DopplerLevel = 1;
    float Spread = 0;
    AudioRolloff Rolloff = AudioRolloff::Logarithmic;
    float MinDistance = 1;
    float MaxDistance = 500;

    RECORD_FROM(Component, AudioSource, Clip, Volume, Group, Mute, Loop, Pitch, StereoPan, Priority, SpatialBlend,
                DopplerLevel, Spread, Rolloff, MinDistance, MaxDistance)

    // Starts the clip, or starts it again, at the given second. Does nothing without a clip or on a hidden object.
    void Play(float from = 0);
    void Stop();
    bool IsPlaying() const { return _voice != 0; }
    // Seconds since the start of the clip.
    float Time() const { return _time; }

protected:
    void OnDisabled() override { Stop(); }
    // The source may have been played without ever being enabled.
    void OnDestroyed() override { Stop(); }

private:
    friend class Audio;
    void BeginVoice();
    // False when the sound is over.
    bool Advance(float seconds);
    VoiceState State() const;

    uint32_t _voice = 0;  // id of the playing voice; 0 when nothing plays
    std::shared_ptr<const AudioClip> _playing;
    float _time = 0;
    float _from = 0;  // where the voice began
};

}  // namespace engine
