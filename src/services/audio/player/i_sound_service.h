#pragma once

#include <string_view>

#include "engine/math/vector.h"
#include "services/audio/player/audio_handlers.h"

namespace engine {
class Object;
}

namespace game {

struct AudioClipModel;

// Only Random works; the others throw std::out_of_range.
enum class EventPlayBehaviour { Random, RandomButLast, Consecutive };

// Plays sound events by name. An unknown name is logged, and returns a handler without a source, never null. The same
// happens if the event was started only a moment ago, because equal sounds at the same time are too loud.
class ISoundService {
public:
    virtual ~ISoundService() = default;

    // Values of a slider, from 0 to 1.
    virtual float SoundVolume() const = 0;
    virtual float MusicVolume() const = 0;
    virtual float MasterVolume() const = 0;
    virtual void SetSoundVolume(float value) = 0;
    virtual void SetMusicVolume(float value) = 0;
    virtual void SetMasterVolume(float value) = 0;

    // Logs an error and returns null when there is none.
    virtual const AudioClipModel* GetClipModel(std::string_view eventName) const = 0;
    // `set` is one of the event's AudioClipModel::Sets.
    virtual AudioHandlerPtr PlayEvent(std::string_view eventName, bool playAuto = true,
                                      EventPlayBehaviour playBehaviour = EventPlayBehaviour::Random, int set = 0) = 0;
    // These two don't start until the handler's Play is called.
    virtual std::shared_ptr<MusicAudioHandler> PlayMusicEvent(std::string_view eventName, int set = 0) = 0;
    virtual std::shared_ptr<AmbientAudioHandler> PlayAmbientEvent(std::string_view eventName) = 0;
    // Uses the source of this object, if it has one. A second sound then replaces the first. Otherwise it creates an
    // object that exists as long as the sound.
    virtual AudioHandlerPtr PlayWorldEvent(std::string_view eventName, engine::Object& parent) = 0;
    virtual AudioHandlerPtr PlayWorldEvent(std::string_view eventName, engine::Vector3 position) = 0;

    // Fades to this volume, and replaces a fade that is running. Starts the sound if it isn't playing, and stops it at
    // volume 0.
    virtual void PlaySmooth(const IAudioHandler& handler, float targetVolume) = 0;
    virtual void PlaySmooth(const IAudioHandler& handler, float targetVolume, float duration) = 0;
};

}  // namespace game
