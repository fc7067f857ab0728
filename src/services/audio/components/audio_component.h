#pragma once

#include <string>

#include "engine/events/event.h"
#include "engine/scene/component.h"
#include "services/audio/player/audio_handlers.h"

namespace game {

// Plays a sound event for an object of a template, without code. Each derived class has its own trigger.
class AudioComponent : public engine::Component {
public:
    engine::Event<const AudioHandlerPtr&> EventPlayed;

    const std::string& EventName() const { return eventName; }
    // Called by every trigger.
    void TryPlay();

protected:
    virtual AudioHandlerPtr Play(SoundService& service) = 0;

    // The service that played last, and its sound.
    engine::Ref<SoundService> Service;
    AudioHandlerPtr Handler;

private:
    std::string eventName;
    bool _dontPlayOnFirstTime = false;
    RECORD_FROM(engine::Component, AudioComponent, eventName, _dontPlayOnFirstTime)

private:
    bool _triedToPlay = false;
};

// Stands beside an AudioComponent, and limits how many of its sounds play at the same time. The oldest ones are
// stopped.
class PlayCountAudioExtension : public engine::Component {
    void OnCreated() override;
    void Limit(const AudioHandlerPtr& newest);

    int _maxPlayCount = 0;
    std::vector<AudioHandlerPtr> _objectHandlers;
    RECORD_FROM(engine::Component, PlayCountAudioExtension, _maxPlayCount)
};

}  // namespace game
