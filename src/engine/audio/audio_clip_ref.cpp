#include "engine/audio/audio_clip_ref.h"

#include "engine/audio/audio.h"

namespace engine {

const AudioClip* AudioClipRef::Get() const {
    if (!_clip && !_name.empty()) _clip = Audio::Current().Library.Find(_name);
    return _clip;
}

}  // namespace engine
