/*
 * Starts and ends sounds that are bound to the life of an object. Each Play asks the service for a
 * handler, which TryPlay keeps in Handler. The callbacks for disabling and destroying end the
 * sound through it, and check it first because nothing may have been played yet.
 */
#include "services/audio/components/lasting_audio_components.h"

#include "engine/audio/audio_source.h"
#include "engine/scene/define_component.h"
#include "services/audio/player/sound_service.h"

DEFINE_COMPONENT(game::MusicAudioComponent)
DEFINE_COMPONENT(game::AmbienceAudioComponent)
DEFINE_COMPONENT(game::SmoothPlayAudioComponent)
DEFINE_COMPONENT(game::WorldSpaceAudioComponent)

namespace game {

AudioHandlerPtr MusicAudioComponent::Play(SoundService& service) {
    std::shared_ptr<MusicAudioHandler> music = service.PlayMusicEvent(EventName());
    music->Play(_isBase);
    return music;
}

void MusicAudioComponent::OnDisabled() {
    if (!Handler) return;
    Handler->Release();
    // Released base music would stay in MainMusic, and the end of other music would start it
    // again.
    if (Service && Service->MainMusic == Handler) Service->MainMusic = nullptr;
}

AudioHandlerPtr AmbienceAudioComponent::Play(SoundService& service) {
    std::shared_ptr<AmbientAudioHandler> ambience = service.PlayAmbientEvent(EventName());
    ambience->Play(_tag, _tagsToMute);
    return ambience;
}

void AmbienceAudioComponent::OnDisabled() {
    if (Handler) Handler->Release();
}

AudioHandlerPtr SmoothPlayAudioComponent::Play(SoundService& service) {
    AudioHandlerPtr sound = service.PlayEvent(EventName());
    // The configured volume becomes the target of the fade, and the source itself begins at 0.
    if (sound->AudioSource) service.PlaySmooth(*sound, std::exchange(sound->AudioSource->Volume, 0), _increaseTime);
    return sound;
}

void SmoothPlayAudioComponent::FadeOut(float seconds) {
    // PlaySmooth starts a sound that isn't playing, so one that has already ended must not get
    // here.
    if (Service && Handler && Handler->IsActive()) Service->PlaySmooth(*Handler, 0, seconds);
}

AudioHandlerPtr WorldSpaceAudioComponent::Play(SoundService& service) {
    return service.PlayWorldEvent(EventName(), Owner());
}

void WorldSpaceAudioComponent::OnDestroyed() {
    if (Handler) Handler->Release();
}

}  // namespace game
