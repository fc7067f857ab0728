/*
 * Filters a sound one sample at a time. SetCutoff computes the coefficients and has to be called
 * before the first Next; it leaves the two state values alone, so the frequency can move during a
 * sound without a reset.
 */
#pragma once

#include <algorithm>
#include <cmath>
#include <numbers>

#include "sound_source.h"

namespace game {

// A state-variable filter, which stays stable while its frequency changes.
class Filter {
public:
    Filter(FilterKind kind, float q) : _kind(kind), _damping(1 / q) {}

    void SetCutoff(float hz) {
        // The tangent grows without bound towards half the sample rate, so the cutoff stops at
        // 0.45 of it.
        float g = std::tan(std::numbers::pi_v<float> * std::min(hz, 0.45f * kSampleRate) / kSampleRate);
        _a1 = 1 / (1 + g * (g + _damping));
        _a2 = g * _a1;
        _a3 = g * _a2;
    }

    float Next(float in) {
        float v3 = in - _second;
        float band = _a1 * _first + _a2 * v3;
        float low = _second + _a2 * _first + _a3 * v3;
        _first = 2 * band - _first;
        _second = 2 * low - _second;
        switch (_kind) {
            case FilterKind::Lowpass: return low;
            case FilterKind::Highpass: return in - _damping * band - low;
            case FilterKind::Bandpass: return _damping * band;
            case FilterKind::None: break;
        }
        return in;
    }

private:
    FilterKind _kind;
    float _damping;
    float _a1 = 0, _a2 = 0, _a3 = 0;
    float _first = 0, _second = 0;
};

}  // namespace game
