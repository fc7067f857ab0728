/*
 * Ties the start of a sound to OnEnabled and its end to OnDisabled or OnDestroyed, through TryPlay
 * and Handler of the base class.
 */
#pragma once

#include "services/audio/components/audio_component.h"

// Components whose sound begins when their object is shown, and ends when that is hidden.
namespace game {

class MusicAudioComponent : public AudioComponent {
    AudioHandlerPtr Play(SoundService& service) override;
    void OnEnabled() override { TryPlay(); }
    void OnDisabled() override;

    // Base music is kept as the service's MainMusic and comes back when other music is released.
    bool _isBase = false;
    RECORD_FROM(AudioComponent, MusicAudioComponent, _isBase)
};

class AmbienceAudioComponent : public AudioComponent {
    AudioHandlerPtr Play(SoundService& service) override;
    void OnEnabled() override { TryPlay(); }
    void OnDisabled() override;

    // Other ambience lists this tag to silence this one.
    std::string _tag;
    // Ambience with these tags fades to 0, and returns when nothing silences it any more.
    std::vector<std::string> _tagsToMute;
    RECORD_FROM(AudioComponent, AmbienceAudioComponent, _tag, _tagsToMute)
};

// Fades in and out.
class SmoothPlayAudioComponent : public AudioComponent {
    AudioHandlerPtr Play(SoundService& service) override;
    void OnEnabled() override { TryPlay(); }
    void OnDisabled() override { FadeOut(_decreaseTime); }
    // By default this is a fade of 0 seconds, which also replaces a longer one that OnDisabled has
    // begun.
    void OnDestroyed() override { FadeOut(_forceStopOnDestroy ? 0 : _decreaseTime); }
    void FadeOut(float seconds);

    float _increaseTime = 0;
    float _decreaseTime = 0;
    bool _forceStopOnDestroy = true;
    RECORD_FROM(AudioComponent, SmoothPlayAudioComponent, _increaseTime, _decreaseTime, _forceStopOnDestroy)
};

// Plays on a source of its own object.
class WorldSpaceAudioComponent : public AudioComponent {
    AudioHandlerPtr Play(SoundService& service) override;
    void OnEnabled() override { TryPlay(); }
    void OnDestroyed() override;
    RECORD_FROM(AudioComponent, WorldSpaceAudioComponent)
};

}  // namespace game
