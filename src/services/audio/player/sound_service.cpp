#include "services/audio/player/sound_service.h"

#include <algorithm>
#include <cmath>

#include "engine/audio/audio.h"
#include "engine/audio/audio_clip.h"
#include "engine/log/log.h"
#include "engine/motion/tween.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "framework/commands/i_command_save_processor.h"
#include "save/sections/sound_options.h"
#include "services/audio/player/audio_clip_model.h"

DEFINE_COMPONENT(game::SoundService)

using namespace engine;

namespace game {
namespace {

// Takes the source from the first sound in the list that has ended, and removes that from the list.
template <class Handlers>
AudioSource* TakeIdleSource(Handlers& handlers) {
    auto idle = std::ranges::find_if(handlers, [](const auto& handler) { return !handler->IsActive(); });
    if (idle == handlers.end()) return nullptr;
    (*idle)->Release();
    AudioSource* source = std::exchange((*idle)->AudioSource, nullptr).Get();
    handlers.erase(idle);
    return source;
}

}  // namespace

void SoundService::Construct(SoundOptionsProvider& soundOptionsProvider, ICommandSaveProcessor& saveProcessor) {
    _soundOptionsProvider = &soundOptionsProvider;
    _saveProcessor = &saveProcessor;
    // Read here, because settings may be applied before this component is initialised.
    Audio::Current().Mixer.GetVolume(_musicVolumeParameter, _musicMixerLimit);
    Audio::Current().Mixer.GetVolume(_soundVolumeParameter, _soundMixerLimit);
}

void SoundService::OnStarted() {
    bool autoSave = std::exchange(AutoSave, false);
    SetMusicVolume(MusicVolume());
    SetSoundVolume(SoundVolume());
    AutoSave = autoSave;
}

// ---- volumes

float SoundService::SliderToMixer(float value, float mixerMinimum, float mixerMaximum) {
    return (mixerMaximum - mixerMinimum) * std::log10(std::clamp(value, 0.00001f, 1.0f)) / 5 + mixerMaximum;
}

float SoundService::SoundVolume() const { return _soundOptionsProvider->Options().Sound; }
float SoundService::MusicVolume() const { return _soundOptionsProvider->Options().Music; }
float SoundService::MasterVolume() const { return _soundOptionsProvider->Options().Master; }

void SoundService::SetSoundVolume(float value) {
    SetVolume(_soundVolumeParameter, _soundMixerLimit, _soundOptionsProvider->Options().Sound, value);
}

void SoundService::SetMusicVolume(float value) {
    SetVolume(_musicVolumeParameter, _musicMixerLimit, _soundOptionsProvider->Options().Music, value);
}

void SoundService::SetMasterVolume(float value) {
    SetVolume(_masterVolumeParameter, 0, _soundOptionsProvider->Options().Master, value);
}

void SoundService::SetVolume(const std::string& parameter, float limit, float& option, float value) {
    Audio::Current().Mixer.SetVolume(parameter, SliderToMixer(value, AudioMixer::kSilence, limit));
    option = value;
    OnVolumeChanged();
    if (AutoSave) _saveProcessor->SaveAsync().Forget();
}

// ---- playing

const AudioClipModel* SoundService::GetClipModel(std::string_view eventName) const {
    auto found = std::ranges::find(_clips->Sounds(), eventName, &AudioClipModel::Id);
    if (found != _clips->Sounds().end()) return &*found;
    LogError(Format("Event [{0}] not found in event list.", eventName));
    return nullptr;
}

AudioSource* SoundService::TakeMusicSource() {
    auto idle = std::ranges::find_if(_musicSources, [](const MusicSource& music) {
        return music.Handler.expired() && music.Source && !music.Source->IsPlaying();
    });
    if (idle == _musicSources.end()) return nullptr;
    AudioSource* source = idle->Source.Get();
    _musicSources.erase(idle);
    return source;
}

AudioSource& SoundService::AcquireSource() {
    AudioSource* source = TakeIdleSource(_activeHandlers);
    if (!source) source = TakeIdleSource(AmbientAudioHandlers);
    if (!source) source = TakeMusicSource();
    if (!source) return Owner().Add<AudioSource>();
    KillTweensOf(*source);
    return *source;
}

AudioSource* SoundService::SourceFor(std::string_view eventName, int set) {
    const AudioClipModel* model = GetClipModel(eventName);
    if (!model) return nullptr;
    AudioSource& source = AcquireSource();
    model->ApplyTo(source, set);
    return &source;
}

// Equal sounds that begin almost together would be heard as one that is too loud. Loops are excluded, because each has
// an owner who ends it.
bool SoundService::HasJustBegun(std::string_view eventName) const {
    constexpr float kOneMoment = 0.05f;  // seconds
    return std::ranges::any_of(_activeHandlers, [eventName](const AudioHandlerPtr& handler) {
        return handler->EventName == eventName && handler->IsActive() && !handler->AudioSource->Loop &&
               handler->AudioSource->Time() < kOneMoment;
    });
}

AudioHandlerPtr SoundService::PlayEvent(std::string_view eventName, bool playAuto, EventPlayBehaviour playBehaviour,
                                        int set) {
    if (playBehaviour != EventPlayBehaviour::Random) throw std::out_of_range("playBehaviour: only Random exists");
    AudioSource* source = HasJustBegun(eventName) ? nullptr : SourceFor(eventName, set);
    auto handler = std::make_shared<AudioHandler>(std::string(eventName), source);
    if (!source) return handler;
    if (playAuto) source->Play();
    return _activeHandlers.emplace_back(handler);
}

std::shared_ptr<MusicAudioHandler> SoundService::PlayMusicEvent(std::string_view eventName, int set) {
    AudioSource* source = SourceFor(eventName, set);
    auto handler = std::make_shared<MusicAudioHandler>(*this, std::string(eventName), source);
    if (source) _musicSources.push_back({handler, *source});
    return handler;
}

std::shared_ptr<AmbientAudioHandler> SoundService::PlayAmbientEvent(std::string_view eventName) {
    auto handler = std::make_shared<AmbientAudioHandler>(*this, std::string(eventName), SourceFor(eventName));
    if (handler->AudioSource) AmbientAudioHandlers.push_back(handler);
    return handler;
}

AudioHandlerPtr SoundService::PlayWorldEvent(std::string_view eventName, Object& parent) {
    AudioSource* source = nullptr;
    if (const AudioClipModel* model = GetClipModel(eventName)) {
        source = parent.Get<AudioSource>();
        if (!source) source = &parent.Add<AudioSource>();
        model->ApplyTo(*source);
        source->Play();
    }
    return std::make_shared<AudioHandler>(std::string(eventName), source);
}

AudioHandlerPtr SoundService::PlayWorldEvent(std::string_view eventName, Vector3 position) {
    Object& place = Owner().AddChild(Format("[Audio] {0}", eventName));
    place.SetPosition(position);
    AudioHandlerPtr handler = PlayWorldEvent(eventName, place);
    std::shared_ptr<const AudioClip> clip = handler->AudioSource ? handler->AudioSource->Clip.Get() : nullptr;
    place.DestroyAfter(clip ? clip->Length : 0);
    return handler;
}

// ---- fades

void SoundService::PlaySmooth(const IAudioHandler& handler, float targetVolume) {
    float volume = handler.AudioSource ? handler.AudioSource->Volume : 0;
    PlaySmooth(handler, targetVolume, std::max(volume, targetVolume) / _smoothlySetSpeed);
}

void SoundService::PlaySmooth(const IAudioHandler& handler, float targetVolume, float duration) {
    AudioSource* source = handler.AudioSource.Get();
    if (!source) return LogWarning("Handler or audio source is null. Can't play sound");
    KillTweensOf(*source);
    auto arrive = [source, targetVolume] {
        source->Volume = targetVolume;
        if (targetVolume <= 0) source->Stop();
    };
    if (duration <= 0) return arrive();
    if (!source->IsPlaying()) source->Play();
    Animate(source->Volume, targetVolume, duration, [source](float volume) { source->Volume = volume; })
        .Ease(Ease::Linear)
        .BoundTo(*source)
        .OnComplete(arrive);
}

}  // namespace game
