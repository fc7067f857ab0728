#pragma once

#include <string>

#include "engine/events/event.h"
#include "engine/scene/component.h"
#include "services/audio/player/audio_handlers.h"

namespace game {

// Lets an authored object play a sound event without code. Each kind has its own trigger.
class AudioComponent : public engine::Component {
public:
    engine::Event<const AudioHandlerPtr&> EventPlayed;

    const std::string& EventName() const { return eventName; }
    // Where every trigger leads.
    void TryPlay();

protected:
    virtual AudioHandlerPtr Play(SoundService& service) = 0;

    // The one that played last, and its sound.
    engine::Ref<SoundService> Service;
    AudioHandlerPtr Handler;

private:
    std::string eventName;
    bool _dontPlayOnFirstTime = false;
    RECORD_FROM(engine::Component, AudioComponent, eventName, _dontPlayOnFirstTime)

private:
    bool _triedToPlay = false;
};

// Beside an AudioComponent: at most so many of its sounds play at once, and the oldest give way.
class PlayCountAudioExtension : public engine::Component {
    void OnCreated() override;
    void Limit(const AudioHandlerPtr& newest);

    int _maxPlayCount = 0;
    std::vector<AudioHandlerPtr> _objectHandlers;
    RECORD_FROM(engine::Component, PlayCountAudioExtension, _maxPlayCount)
};

}  // namespace game
