/*
 * Ends, fades and resumes sounds on their sources. Music handlers share two pointers in the
 * service: CurrentMusic is what sounds now, and MainMusic is what returns after it. Ambient
 * handlers find each other by tag and note in Blockers who silences them. The fades themselves are
 * left to the service's PlaySmooth.
 */
#include "services/audio/player/audio_handlers.h"

#include <algorithm>

#include "engine/audio/audio_source.h"
#include "services/audio/player/sound_service.h"

namespace game {

IAudioHandler::IAudioHandler(std::string eventName, engine::AudioSource* source)
    : EventName(std::move(eventName)), AudioSource(source) {}

bool IAudioHandler::IsPlaying() const { return AudioSource && AudioSource->IsPlaying(); }

void AudioHandler::Release() {
    if (!std::exchange(_released, true) && AudioSource) AudioSource->Stop();
}

// The volume must be kept here, because Play sets the source to 0 and fades up to this value.
MusicAudioHandler::MusicAudioHandler(SoundService& service, std::string eventName, engine::AudioSource* source)
    : IAudioHandler(std::move(eventName), source), _service(service), _volume(source ? source->Volume : 0) {}

void MusicAudioHandler::Play(bool isBase) {
    if (!_service || !AudioSource) return;
    std::shared_ptr<MusicAudioHandler> self = shared_from_this();
    _isBase = isBase;
    // Set before the loop, so that releasing a window's music starts this one and not the previous
    // base music.
    if (isBase) _service->MainMusic = self;
    // When a window's music is released, the main music starts again. That may be this one.
    while (_service->CurrentMusic && _service->CurrentMusic != self) std::shared_ptr(_service->CurrentMusic)->Release();
    if (_service->CurrentMusic == self) return;
    _isReleased = false;
    // If it is still fading out, it only needs to fade in again.
    if (!IsPlaying()) {
        AudioSource->Volume = 0;
        // The first start is at 0, and later ones go on from the source's own position.
        AudioSource->Play(std::exchange(_hasBegun, true) ? AudioSource->Time() : 0);
    }
    _service->PlaySmooth(*this, _volume);
    _service->CurrentMusic = self;
}

void MusicAudioHandler::Release() {
    if (std::exchange(_isReleased, true) || !_service || _service->CurrentMusic.get() != this) return;
    // CurrentMusic must be cleared before MainMusic plays, or the loop in Play would call this
    // Release without end. The local pointer keeps the handler alive meanwhile.
    std::shared_ptr<MusicAudioHandler> self = std::exchange(_service->CurrentMusic, nullptr);
    _service->PlaySmooth(*this, 0);
    if (!_isBase && _service->MainMusic) _service->MainMusic->Play(true);
}

AmbientAudioHandler::AmbientAudioHandler(SoundService& service, std::string eventName, engine::AudioSource* source)
    : IAudioHandler(std::move(eventName), source), _service(service), _volume(source ? source->Volume : 0) {}

void AmbientAudioHandler::Play(std::string tag, std::vector<std::string> tagsToMute) {
    if (!_service || !AudioSource) return;
    Tag = std::move(tag);
    _tagsToMute = std::move(tagsToMute);
    AudioSource->Volume = 0;
    AudioSource->Play();
    _service->PlaySmooth(*this, _volume);
    for (AmbientAudioHandler* other : Muted()) {
        other->Blockers.push_back(Tag);
        _service->PlaySmooth(*other, 0);
    }
}

void AmbientAudioHandler::Release() {
    if (std::exchange(_released, true) || !_service || !AudioSource) return;
    _service->PlaySmooth(*this, 0);
    for (AmbientAudioHandler* other : Muted()) {
        // Only one entry goes. If two sounds with the same tag silence it, Blockers holds the tag
        // twice, and it stays silent until both are released.
        if (auto own = std::ranges::find(other->Blockers, Tag); own != other->Blockers.end())
            other->Blockers.erase(own);
        // A sound that was itself released while silenced must not start again.
        if (other->Blockers.empty() && !other->_released) _service->PlaySmooth(*other, other->_volume);
    }
}

// Searches the service's present list at each call. The pointers own nothing, so use them at once
// and don't keep them.
std::vector<AmbientAudioHandler*> AmbientAudioHandler::Muted() const {
    std::vector<AmbientAudioHandler*> muted;
    for (const std::string& tag : _tagsToMute) {
        for (const auto& other : _service->AmbientAudioHandlers) {
            if (other->Tag == tag) muted.push_back(other.get());
        }
    }
    return muted;
}

}  // namespace game
