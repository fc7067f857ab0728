/*
 * Starts a component's sound and caps how many sound together. TryPlay finds the service, lets the
 * derived class's Play start the sound, and announces its handler through EventPlayed. Limit
 * listens there and releases the oldest handlers.
 */
#include "services/audio/components/audio_component.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/scene/scenes.h"
#include "engine/strings/format.h"
#include "services/audio/player/sound_service.h"

DEFINE_COMPONENT(game::AudioComponent)
DEFINE_COMPONENT(game::PlayCountAudioExtension)

using namespace engine;

namespace game {

void AudioComponent::TryPlay() {
    if (!Service) Service = Scenes::Current().FindComponent<SoundService>();
    if (!Service) return LogError("SoundService is not exists. Check it.");
    if (eventName.empty()) return LogError(Format("Object [{0}] audio key is null. Check it.", Owner().Name));
    // The flag is set by the first call that gets this far, so a call that failed above doesn't
    // use up the skipped one.
    if (!std::exchange(_triedToPlay, true) && _dontPlayOnFirstTime) return;
    Handler = Play(*Service);
    EventPlayed(Handler);
}

void PlayCountAudioExtension::OnCreated() {
    auto* audio = Owner().Get<AudioComponent>();
    if (!audio) return LogError(Format("Object [{0}] has no audio component to limit.", Owner().Name));
    audio->EventPlayed.Add(*this, [this](const AudioHandlerPtr& handler) { Limit(handler); });
}

void PlayCountAudioExtension::Limit(const AudioHandlerPtr& newest) {
    _objectHandlers.push_back(newest);
    std::erase_if(_objectHandlers, [](const AudioHandlerPtr& handler) { return !handler->IsActive(); });
    // With a limit of 2, a third active sound releases the first. A limit of 0 or less releases
    // each new sound at once.
    while (std::ssize(_objectHandlers) > std::max(_maxPlayCount, 0)) {
        _objectHandlers.front()->Release();
        _objectHandlers.erase(_objectHandlers.begin());
    }
}

}  // namespace game
