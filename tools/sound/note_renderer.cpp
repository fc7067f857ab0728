#include "note_renderer.h"

#include <array>
#include <cstdint>
#include <numeric>

#include "decibels.h"
#include "filter.h"

namespace game {
namespace {

constexpr float kPi = std::numbers::pi_v<float>;
constexpr int kControlStep = 16;  // samples between updates of pitch and filter

// The phase is in whole turns, so that it stays exact for minutes.
float Sine(double phase) {
    static const std::array<float, 4097> table = [] {
        std::array<float, 4097> t;
        for (size_t i = 0; i < t.size(); ++i) t[i] = static_cast<float>(std::sin(2 * std::numbers::pi * i / 4096));
        return t;
    }();
    float at = static_cast<float>(phase - std::floor(phase)) * 4096;
    int index = std::min(static_cast<int>(at), 4095);
    return table[index] + (table[index + 1] - table[index]) * (at - index);
}

// Smooths the corner of a sawtooth wave, which would otherwise cause wrong low tones (aliasing).
float Corner(float phase, float step) {
    if (phase < step) return phase /= step, 2 * phase - phase * phase - 1;
    if (phase > 1 - step) return phase = (phase - 1) / step, phase * phase + 2 * phase + 1;
    return 0;
}

float Saw(float phase, float step) { return 2 * phase - 1 - Corner(phase, step); }

class NoiseSource {
public:
    explicit NoiseSource(uint32_t seed) : _state(seed * 2654435761u + 1) {}
    float Next() {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return static_cast<float>(static_cast<int32_t>(_state)) / 2147483648.f;
    }

private:
    uint32_t _state;
};

float PitchToHz(float pitch) { return 440 * std::exp2((pitch - 69) / 12); }

// A plucked string: its shape runs around in a loop and loses the high tones first.
class PluckedString {
public:
    PluckedString(float hz, float decay, float bright) : _line(static_cast<size_t>(kSampleRate / hz) + 2) {
        // In each round, a sample is mixed with the one before it. That damps short strings most, so high notes are
        // mixed less: otherwise they could hardly be heard.
        float kept = std::pow(10.f, -3 / (decay * hz));
        float turn = 2 * kPi * hz / kSampleRate;
        float softening = 2 - 2 * std::cos(turn);  // how much mixing damps the tone itself
        float most = std::min(0.25f, (1 - kept * kept) / softening);
        _blend = 0.5f + std::max(0.5f * bright, std::sqrt(0.25f - most));
        _loss = std::min(0.99999f, kept / std::sqrt(1 - _blend * (1 - _blend) * softening));
        // One round takes one period. It consists of the line, the mixing and, for the rest, an allpass filter.
        float rest = 2 * kPi - std::atan2((1 - _blend) * std::sin(turn), _blend + (1 - _blend) * std::cos(turn));
        _length = static_cast<size_t>(rest / turn - 0.3f);
        rest -= static_cast<float>(_length) * turn;
        _tuning = std::sin((turn - rest) / 2) / std::sin((turn + rest) / 2);
        Pluck(hz, 2 + 14 * bright);
    }

    float Next() {
        size_t size = _line.size();
        float in = _line[(_at + size - _length) % size];
        float out = _tuning * (in - _lastOut) + _lastIn;
        float kept = _loss * (_blend * out + (1 - _blend) * _lastOut);
        _lastIn = in;
        _lastOut = out;
        _line[_at] = kept;
        _at = (_at + 1) % size;
        return out;
    }

private:
    // The string is plucked at about a third of its length. Overtones above `highest` fade out.
    void Pluck(float hz, float highest) {
        constexpr float kFinger = 0.29f;
        double power = 0;
        for (int n = 1; n <= 40 && static_cast<float>(n) * hz < 16000; ++n) {
            float tone = static_cast<float>(n);
            float level = std::abs(Sine(0.5 * n * kFinger)) / (tone * (1 + std::pow(tone / highest, 2.f)));
            power += level * level / 2;
            double phase = n * n * 0.37;  // spread, so that they don't add up to a crack
            for (size_t i = 0; i < _line.size(); ++i)
                _line[i] += level * Sine(phase + tone * hz / kSampleRate * static_cast<double>(i));
        }
        // A constant offset of the whole string can't be heard, and would never fade.
        float shift = std::accumulate(_line.end() - static_cast<long>(_length), _line.end(), 0.f) / _length;
        float gain = static_cast<float>(0.5 / std::sqrt(power));
        for (float& value : _line) value = (value - shift) * gain;
    }

    std::vector<float> _line;
    size_t _at = 0;
    size_t _length = 0;
    float _blend = 1;
    float _loss = 1;
    float _tuning = 0;
    float _lastIn = 0;
    float _lastOut = 0;
};

class LayerRenderer {
public:
    LayerRenderer(const Layer& layer, Glide pitch, double length, float force)
        : _layer(layer),
          _from(layer.Hz > 0 ? layer.Hz : PitchToHz(pitch.From) * layer.Ratio),
          _to(layer.Hz > 0 ? layer.Hz : PitchToHz(pitch.To) * layer.Ratio),
          _length(static_cast<float>(length)),
          _touch(ToGain(layer.Touch * force)),
          _decay(layer.Decay * std::pow(PitchToHz(pitch.From) / 440, -layer.KeyDamp)) {}

    void AddTo(std::vector<Frame>& out) {
        if (_layer.Hz <= 0 && _from > 18000) return;  // too high to be heard, and would cause aliasing
        float tail = _layer.IsHeld() ? _length + _layer.Release : _layer.Attack + _decay;
        size_t start = static_cast<size_t>(_layer.Delay * kSampleRate);
        size_t count = static_cast<size_t>(tail * 1.2f * kSampleRate);  // to -72 dB
        if (out.size() < start + count) out.resize(start + count);

        // A string that is plucked softly has fewer high tones, and isn't only quieter.
        bool isString = _layer.Shape == Wave::Pluck;
        float gain = ToGain(_layer.Level) * (isString ? 1 : _touch);
        float left = gain * std::min(1.f, 1 - _layer.Pan);
        float right = gain * std::min(1.f, 1 + _layer.Pan);
        NoiseSource noise(static_cast<uint32_t>(_from * 16 + _layer.Level * 7 + _layer.Pan * 131 + 1000));
        PluckedString string(isString ? _from : 1000, _decay, std::min(1.f, _layer.Bright * _touch));
        Filter filter(_layer.Filter, _layer.Q);
        double phase = 0, modulator = 0;
        float step = 0;
        for (size_t i = 0; i < count; ++i) {
            float time = static_cast<float>(i) / kSampleRate;
            if (i % kControlStep == 0) {
                step = FrequencyAt(time) / kSampleRate;
                if (_layer.Filter != FilterKind::None) filter.SetCutoff(CutoffAt(time));
            }
            float value = 0;
            float turn = static_cast<float>(phase);
            switch (_layer.Shape) {
                case Wave::Sine:
                    value = Sine(_layer.FmDepth == 0 ? phase : phase + ModulationAt(time) * Sine(modulator));
                    break;
                case Wave::Triangle: value = 4 * std::abs(turn - 0.5f) - 1; break;
                case Wave::Saw: value = Saw(turn, step); break;
                case Wave::Square: value = Saw(turn, step) - Saw(turn < 0.5f ? turn + 0.5f : turn - 0.5f, step); break;
                case Wave::Noise: value = noise.Next(); break;
                case Wave::Pluck: value = string.Next(); break;
            }
            phase += step;
            phase -= std::floor(phase);
            modulator += step * _layer.FmRatio;
            modulator -= std::floor(modulator);
            value = filter.Next(value) * EnvelopeAt(time);
            out[start + i].Left += value * left;
            out[start + i].Right += value * right;
        }
    }

private:
    float FrequencyAt(float time) const {
        float hz = _from;
        if (_to != _from) hz *= std::pow(_to / _from, std::min(1.f, time / _length));
        float semitones = 0;
        if (_layer.Bend != 0) semitones += _layer.Bend * std::exp(-4 * time / _layer.BendTime);
        if (_layer.Vibrato != 0)
            semitones += _layer.Vibrato * std::min(1.f, time * 3) * Sine(time * _layer.VibratoRate);
        return semitones == 0 ? hz : hz * std::exp2(semitones / 12);
    }

    float CutoffAt(float time) const {
        if (_layer.Cutoff.From == _layer.Cutoff.To) return _layer.Cutoff.From;
        float part = std::min(1.f, time / (_layer.SweepTime > 0 ? _layer.SweepTime : _length));
        return _layer.Cutoff.From * std::pow(_layer.Cutoff.To / _layer.Cutoff.From, part);
    }

    float ModulationAt(float time) const { return _layer.FmDepth * std::exp(-6.9f * time / _layer.FmDecay); }

    float EnvelopeAt(float time) const {
        float value = 1;
        if (time < _layer.Attack) value = 0.5f - 0.5f * std::cos(kPi * time / _layer.Attack);
        // A string fades by itself.
        else if (_layer.Shape != Wave::Pluck)
            value = _sustain + (1 - _sustain) * std::exp(-6.9f * (time - _layer.Attack) / _decay);
        if (_layer.IsHeld() && time > _length) value *= std::exp(-6.9f * (time - _length) / _layer.Release);
        return value;
    }

    const Layer& _layer;
    float _from;
    float _to;
    float _length;
    float _touch;
    float _decay;
    float _sustain = ToGain(_layer.Sustain);
};

}  // namespace

std::vector<Frame> RenderNote(const Instrument& instrument, Glide pitch, double length, float force) {
    std::vector<Frame> out;
    for (const Layer& layer : instrument.Layers) LayerRenderer(layer, pitch, length, force).AddTo(out);
    return out;
}

}  // namespace game
