#pragma once

#include <string_view>

#include "engine/math/vector.h"
#include "services/audio/player/audio_handlers.h"

namespace engine {
class Object;
}

namespace game {

struct AudioClipModel;

// Only Random exists so far; the others throw std::out_of_range.
enum class EventPlayBehaviour { Random, RandomButLast, Consecutive };

// Plays sound events by name. An unknown name is reported and gives a handler without a source, never null. So does an
// event that has begun only a moment ago: equal sounds would add up to a bang.
class ISoundService {
public:
    virtual ~ISoundService() = default;

    // Sliders from 0 to 1.
    virtual float SoundVolume() const = 0;
    virtual float MusicVolume() const = 0;
    virtual float MasterVolume() const = 0;
    virtual void SetSoundVolume(float value) = 0;
    virtual void SetMusicVolume(float value) = 0;
    virtual void SetMasterVolume(float value) = 0;

    // Null, and reported, when there is none.
    virtual const AudioClipModel* GetClipModel(std::string_view eventName) const = 0;
    // `set` is one of the event's AudioClipModel::Sets.
    virtual AudioHandlerPtr PlayEvent(std::string_view eventName, bool playAuto = true,
                                      EventPlayBehaviour playBehaviour = EventPlayBehaviour::Random, int set = 0) = 0;
    // These two wait for the handler's Play.
    virtual std::shared_ptr<MusicAudioHandler> PlayMusicEvent(std::string_view eventName, int set = 0) = 0;
    virtual std::shared_ptr<AmbientAudioHandler> PlayAmbientEvent(std::string_view eventName) = 0;
    // On the object's own source, which a second sound takes over; or on an object that lasts as long as the sound.
    virtual AudioHandlerPtr PlayWorldEvent(std::string_view eventName, engine::Object& parent) = 0;
    virtual AudioHandlerPtr PlayWorldEvent(std::string_view eventName, engine::Vector3 position) = 0;

    // Fades to a volume, in place of a running fade. It starts a sound that stands still, and stops one that reaches 0.
    virtual void PlaySmooth(const IAudioHandler& handler, float targetVolume) = 0;
    virtual void PlaySmooth(const IAudioHandler& handler, float targetVolume, float duration) = 0;
};

}  // namespace game
