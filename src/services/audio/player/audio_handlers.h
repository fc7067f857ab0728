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

// One started sound. It has no source when its event is unknown, and once its source has gone to another sound: then
// everything that is asked of it is harmless.
class IAudioHandler {
public:
    IAudioHandler(std::string eventName, engine::AudioSource* source);
    virtual ~IAudioHandler() = default;

    const std::string EventName;
    engine::Ref<engine::AudioSource> AudioSource;

    virtual bool IsActive() const = 0;
    // Ends the sound; a second call does nothing.
    virtual void Release() = 0;

protected:
    bool IsPlaying() const;
};

using AudioHandlerPtr = std::shared_ptr<IAudioHandler>;

// An ordinary sound, also one that plays on an object of the world.
class AudioHandler final : public IAudioHandler {
public:
    using IAudioHandler::IAudioHandler;
    bool IsActive() const override { return IsPlaying() && !_released; }
    void Release() override;

private:
    bool _released = false;
};

// A base music is the one that comes back when another, a window's own, ends: it goes on where it was.
class MusicAudioHandler final : public IAudioHandler, public std::enable_shared_from_this<MusicAudioHandler> {
public:
    MusicAudioHandler(SoundService& service, std::string eventName, engine::AudioSource* source);

    // Fades in while the current music fades out.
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

// A loop that others can silence for as long as they play.
class AmbientAudioHandler final : public IAudioHandler {
public:
    AmbientAudioHandler(SoundService& service, std::string eventName, engine::AudioSource* source);

    std::string Tag;
    std::vector<std::string> Blockers;  // the tags of those that silence it

    void Play(std::string tag, std::vector<std::string> tagsToMute);
    // Also while it is silenced, so that its source waits for it.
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
