#pragma once

#include <cstdint>
#include <memory>

#include "engine/audio/audio_clip.h"
#include "engine/audio/audio_frame.h"
#include "engine/audio/vorbis_stream.h"

namespace engine {

// The present settings of a playing sound.
struct VoiceState {
    uint32_t Id = 0;  // new and higher for each start
    std::shared_ptr<const AudioClip> Clip;
    float From = 0;  // seconds into the clip, where it begins
    bool Loops = false;
    float Left = 1;  // factors of the volume
    float Right = 1;
    float Pitch = 1;
};

// A sound that is being played.
class Voice {
public:
    explicit Voice(const VoiceState& state);

    uint32_t Id() const { return _state.Id; }
    // Everything but the clip can change.
    void Change(const VoiceState& state) { _state = state; }
    // Fades the sound out within the next block. A sound that is nearly over just ends.
    void Stop();
    bool IsOver() const { return _isOver; }

    // Adds the next frames to the output. The volume changes gradually, to avoid clicks.
    void AddTo(AudioFrame* out, size_t count, int rate);

private:
    AudioFrame Next();
    bool Refill();
    void MoveTo(size_t frame);

    VoiceState _state;
    const AudioClip& _clip;
    std::unique_ptr<VorbisStream> _stream;
    AudioFrame _block[256];  // of the clip; what was read last
    size_t _at = 0;
    size_t _size = 0;
    size_t _position = 0;  // in the clip, of the next block
    bool _hasEnded = false;

    // The frames before and after the present position, and the position between them.
    AudioFrame _before;
    AudioFrame _after;
    double _between = 1;

    float _left;
    float _right;
    bool _isStopping = false;
    bool _isOver = false;
};

}  // namespace engine
