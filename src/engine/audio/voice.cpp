/*
 * Turns a clip, held in memory or streamed, into frames at the device's rate. Refill loads a
 * block, Next hands out single frames and wraps around in a loop, and AddTo interpolates between
 * two neighbours and scales them. The end comes in two steps: Next sets _hasEnded, and AddTo turns
 * it into _isOver once the last frame has been played out.
 */
#include "engine/audio/voice.h"

#include <algorithm>

namespace engine {
namespace {

constexpr float kNearlyOver = 0.2f;  // seconds; the game's clock and the device's may differ by this

}  // namespace

// _clip refers to the clip that _state.Clip keeps alive, so Change() must bring the same one.
Voice::Voice(const VoiceState& state) : _state(state), _clip(*state.Clip), _left(state.Left), _right(state.Right) {
    if (_clip.IsStreamed()) _stream = std::make_unique<VorbisStream>(_clip.Stream);
    if (_state.From > 0) {
        MoveTo(static_cast<size_t>(_state.From * static_cast<float>(_clip.Rate)));
        _left = _right = 0;  // in the middle of a sound a sudden start would click
    }
    // _between starts at 1, so the first AddTo moves this frame to _before and reads the one after
    // it.
    _after = Next();
}

void Voice::MoveTo(size_t frame) {
    _position = _stream ? frame : std::min(frame, _clip.Samples.size() / 2);
    if (_stream) _stream->MoveTo(frame);
}

void Voice::Stop() {
    float left = _clip.Length - static_cast<float>(_position) / static_cast<float>(_clip.Rate);
    if (!_state.Loops && left < kNearlyOver) return;
    _isStopping = true;
}

bool Voice::Refill() {
    _at = 0;
    if (_stream) {
        _size = _stream->Read(_block, std::size(_block));
    } else {
        _size = std::min(std::size(_block), _clip.Samples.size() / 2 - _position);
        const int16_t* from = _clip.Samples.data() + _position * 2;
        for (size_t i = 0; i < _size; ++i)
            _block[i] = {static_cast<float>(from[2 * i]) / 32768, static_cast<float>(from[2 * i + 1]) / 32768};
    }
    _position += _size;
    return _size > 0;
}

AudioFrame Voice::Next() {
    if (_at == _size && !Refill()) {
        // When a loop has read nothing from the start of the clip, beginning again would give no
        // frame either.
        if (!_state.Loops || _position == 0) {
            _hasEnded = true;
            return {};
        }
        MoveTo(0);
        if (!Refill()) return {};
    }
    return _block[_at++];
}

void Voice::AddTo(AudioFrame* out, size_t count, int rate) {
    // With a pitch of 1, a clip of 22050 on a device of 44100 gives 0.5: each clip frame spans two
    // output frames.
    double step = static_cast<double>(_clip.Rate) / rate * std::max(0.f, _state.Pitch);
    float toLeft = _isStopping ? 0 : _state.Left, toRight = _isStopping ? 0 : _state.Right;
    float stepLeft = (toLeft - _left) / static_cast<float>(count),
          stepRight = (toRight - _right) / static_cast<float>(count);
    for (size_t i = 0; i < count && !_isOver; ++i) {
        for (; _between >= 1; _between -= 1) {
            // Takes _hasEnded before Next() can set it, so the last real frame still blends into
            // the silent one.
            _isOver = _hasEnded;
            _before = _after;
            _after = Next();
        }
        float part = static_cast<float>(_between);
        out[i].Left += (_before.Left + (_after.Left - _before.Left) * part) * _left;
        out[i].Right += (_before.Right + (_after.Right - _before.Right) * part) * _right;
        _between += step;
        _left += stepLeft;
        _right += stepRight;
    }
    _left = toLeft;
    _right = toRight;
    if (_isStopping) _isOver = true;
}

}  // namespace engine
