#pragma once

#include "engine/events/event.h"
#include "engine/scene/component.h"
#include "services/audio/player/i_sound_service.h"

namespace game {

class AudioClips;
class ICommandSaveProcessor;
class SoundOptionsProvider;

// Plays all sounds. Sources of sounds that have ended are used again.
class SoundService final : public engine::Component, public ISoundService {
public:
    void Construct(SoundOptionsProvider& soundOptionsProvider, ICommandSaveProcessor& saveProcessor);

    engine::Event<> OnVolumeChanged;
    bool AutoSave = false;  // whether changing the volume saves the game
    std::shared_ptr<MusicAudioHandler> MainMusic;
    std::shared_ptr<MusicAudioHandler> CurrentMusic;
    std::vector<std::shared_ptr<AmbientAudioHandler>> AmbientAudioHandlers;

    // Converts a slider's value to decibels: each tenth less reduces the volume by a fifth of the range.
    static float SliderToMixer(float value, float mixerMinimum, float mixerMaximum);

    float SoundVolume() const override;
    float MusicVolume() const override;
    float MasterVolume() const override;
    void SetSoundVolume(float value) override;
    void SetMusicVolume(float value) override;
    void SetMasterVolume(float value) override;
    const AudioClipModel* GetClipModel(std::string_view eventName) const override;
    AudioHandlerPtr PlayEvent(std::string_view eventName, bool playAuto = true,
                              EventPlayBehaviour playBehaviour = EventPlayBehaviour::Random, int set = 0) override;
    std::shared_ptr<MusicAudioHandler> PlayMusicEvent(std::string_view eventName, int set = 0) override;
    std::shared_ptr<AmbientAudioHandler> PlayAmbientEvent(std::string_view eventName) override;
    AudioHandlerPtr PlayWorldEvent(std::string_view eventName, engine::Object& parent) override;
    AudioHandlerPtr PlayWorldEvent(std::string_view eventName, engine::Vector3 position) override;
    void PlaySmooth(const IAudioHandler& handler, float targetVolume) override;
    void PlaySmooth(const IAudioHandler& handler, float targetVolume, float duration) override;

private:
    void OnStarted() override;
    void SetVolume(const std::string& parameter, float limit, float& option, float value);
    bool HasJustBegun(std::string_view eventName) const;
    // A free source, prepared for the event; null for an unknown event.
    engine::AudioSource* SourceFor(std::string_view eventName, int set = 0);
    engine::AudioSource& AcquireSource();
    engine::AudioSource* TakeMusicSource();

    engine::Ref<AudioClips> _clips;
    float _smoothlySetSpeed = 1;  // used for fades without their own duration, in volume per second
    std::string _masterVolumeParameter = "Master";
    std::string _musicVolumeParameter = "Music";
    std::string _soundVolumeParameter = "Sound";
    RECORD_FROM(engine::Component, SoundService, _clips, _smoothlySetSpeed, _masterVolumeParameter,
                _musicVolumeParameter, _soundVolumeParameter)

private:
    // Music can be paused and continued, so its source is only free when nothing holds its handler any more.
    struct MusicSource {
        std::weak_ptr<MusicAudioHandler> Handler;
        engine::Ref<engine::AudioSource> Source;
    };

    SoundOptionsProvider* _soundOptionsProvider = nullptr;
    ICommandSaveProcessor* _saveProcessor = nullptr;
    float _musicMixerLimit = 1;
    float _soundMixerLimit = 1;
    std::vector<AudioHandlerPtr> _activeHandlers;
    std::vector<MusicSource> _musicSources;
};

}  // namespace game
