#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/scene/ref.h"

namespace engine {
class AudioSource;
}

namespace game {

class SoundService;

// A sound that was started. It has no source if its event is unknown, or if the source is used for another sound by
// now. Then all functions do nothing.
class IAudioHandler {
public:
    IAudioHandler(std::string eventName, engine::AudioSource* source);
    virtual ~IAudioHandler() = default;

    const std::string EventName;
    engine::Ref<engine::AudioSource> AudioSource;

    virtual bool IsActive() const = 0;
    // Ends the sound. A second call does nothing.
    virtual void Release() = 0;

protected:
    bool IsPlaying() const;
};

using AudioHandlerPtr = std::shared_ptr<IAudioHandler>;

// A normal sound. It may also play at an object in the world.
class AudioHandler final : public IAudioHandler {
public:
    using IAudioHandler::IAudioHandler;
    bool IsActive() const override { return IsPlaying() && !_released; }
    void Release() override;

private:
    bool _released = false;
};

// Base music continues where it was interrupted when other music ends, for example that of a window.
class MusicAudioHandler final : public IAudioHandler, public std::enable_shared_from_this<MusicAudioHandler> {
public:
    MusicAudioHandler(SoundService& service, std::string eventName, engine::AudioSource* source);

    // Fades in, while the present music fades out.
    void Play(bool isBase);
    bool IsActive() const override { return IsPlaying(); }
    void Release() override;

private:
    engine::Ref<SoundService> _service;
    const float _volume;
    bool _hasBegun = false;
    bool _isBase = false;
    bool _isReleased = false;
};

// A sound in a loop. Other sounds can silence it while they play.
class AmbientAudioHandler final : public IAudioHandler {
public:
    AmbientAudioHandler(SoundService& service, std::string eventName, engine::AudioSource* source);

    std::string Tag;
    std::vector<std::string> Blockers;  // the tags of sounds that silence it

    void Play(std::string tag, std::vector<std::string> tagsToMute);
    // Also true while it is silenced, so that its source isn't used for other sounds.
    bool IsActive() const override { return AudioSource && (IsPlaying() || !_released); }
    void Release() override;

private:
    std::vector<AmbientAudioHandler*> Muted() const;

    engine::Ref<SoundService> _service;
    const float _volume;
    std::vector<std::string> _tagsToMute;
    bool _released = false;
};

}  // namespace game
