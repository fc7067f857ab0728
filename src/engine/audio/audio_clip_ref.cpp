#include "engine/audio/audio_clip_ref.h"

#include "engine/audio/audio.h"

namespace engine {

std::shared_ptr<const AudioClip> AudioClipRef::Get() const {
    return _name.empty() ? nullptr : Audio::Current().Library.Find(_name);
}

}  // namespace engine
