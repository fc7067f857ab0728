#include "reverb.h"

#include <array>

#include "decibels.h"
#include "filter.h"

namespace game {
namespace {

class Delay {
public:
    explicit Delay(size_t length) : _values(length) {}
    float Read() const { return _values[_at]; }
    void Write(float value) {
        _values[_at] = value;
        if (++_at == _values.size()) _at = 0;
    }

private:
    std::vector<float> _values;
    size_t _at = 0;
};

// Turns a click into a short noise.
class Diffuser {
public:
    explicit Diffuser(size_t length) : _delay(length) {}
    float Next(float in) {
        constexpr float kFeedback = 0.6f;
        float old = _delay.Read();
        float kept = in + kFeedback * old;
        _delay.Write(kept);
        return old - kFeedback * kept;
    }

private:
    Delay _delay;
};

// A delay whose length changes slowly by a few samples.
class DriftingDelay {
public:
    explicit DriftingDelay(size_t length) : _values(length) {}
    // Reads the value that was written `later` samples after the oldest one.
    float Read(float later) const {
        size_t whole = static_cast<size_t>(later);
        size_t at = Wrap(_at + whole);
        return _values[at] + (_values[Wrap(at + 1)] - _values[at]) * (later - static_cast<float>(whole));
    }
    void Write(float value) {
        _values[_at] = value;
        _at = Wrap(_at + 1);
    }

private:
    size_t Wrap(size_t at) const { return at < _values.size() ? at : at - _values.size(); }

    std::vector<float> _values;
    size_t _at = 0;
};

// Eight delays with different lengths that feed each other. Their lengths change slowly. Otherwise some notes would
// sound ten times as loud as others.
class Room {
public:
    // `driftRate` is in turns for each frame.
    Room(const Reverb& settings, double driftRate) : _driftRate(driftRate) {
        _damping = 1 - std::exp(-2 * std::numbers::pi_v<float> * settings.Damping / kSampleRate);
        for (size_t i = 0; i < kLines; ++i)
            _feedback[i] = std::pow(10.f, -3 * static_cast<float>(kLengths[i]) / (settings.Time * kSampleRate));
    }

    // `time` is the number of the frame. In a loop, the lengths are the same at the start and the end.
    Frame Next(Frame in, size_t time) {
        if (time % kDriftStep == 0) Drift(static_cast<double>(time));
        for (Diffuser& d : _left) in.Left = d.Next(in.Left);
        for (Diffuser& d : _right) in.Right = d.Next(in.Right);
        float sum = 0;
        std::array<float, kLines> values;
        for (size_t i = 0; i < kLines; ++i) {
            _drift[i] += _driftStep[i];
            _soft[i] += _damping * (_lines[i].Read(_drift[i]) * _feedback[i] - _soft[i]);
            sum += values[i] = _soft[i];
        }
        Frame out;
        for (size_t i = 0; i < kLines; ++i) {
            float sign = i % 4 < 2 ? 1.f : -1.f;
            (i % 2 ? out.Right : out.Left) += sign * values[i];
            _lines[i].Write(values[i] - sum * (2.f / kLines) + (i % 2 ? in.Right : in.Left));
        }
        return {out.Left * 0.5f, out.Right * 0.5f};
    }

private:
    static constexpr size_t kLines = 8;
    static constexpr size_t kDriftStep = 64;  // frames between two points of the drift, which is interpolated
    static constexpr std::array<size_t, kLines> kLengths{1327, 1493, 1693, 1879, 2089, 2333, 2593, 2887};

    void Drift(double time) {
        constexpr double kReach = 14;
        for (size_t i = 0; i < kLines; ++i) {
            auto at = [&](double t) {
                double turn = t * _driftRate * (i % 3 + 1) + static_cast<double>(i) / kLines;
                return static_cast<float>(kReach * (1 + std::sin(2 * std::numbers::pi * turn)));
            };
            _drift[i] = at(time);
            _driftStep[i] = (at(time + kDriftStep) - _drift[i]) / kDriftStep;
        }
    }

    std::array<DriftingDelay, kLines> _lines{
        DriftingDelay(kLengths[0]), DriftingDelay(kLengths[1]), DriftingDelay(kLengths[2]), DriftingDelay(kLengths[3]),
        DriftingDelay(kLengths[4]), DriftingDelay(kLengths[5]), DriftingDelay(kLengths[6]), DriftingDelay(kLengths[7])};
    std::array<float, kLines> _soft{};
    std::array<float, kLines> _feedback{};
    std::array<float, kLines> _drift{};
    std::array<float, kLines> _driftStep{};
    double _driftRate;
    float _damping;
    std::array<Diffuser, 3> _left{Diffuser(149), Diffuser(331), Diffuser(563)};
    std::array<Diffuser, 3> _right{Diffuser(167), Diffuser(311), Diffuser(587)};
};

}  // namespace

std::vector<Frame> RenderReverb(const std::vector<Frame>& input, const Reverb& settings, bool isLoop) {
    // The lengths change with a third of a hertz, but with whole periods in a loop.
    double length = static_cast<double>(input.size());
    double turns = length / (3 * kSampleRate);
    Room room(settings, (isLoop ? std::max(1., std::round(turns)) : turns) / length);
    if (isLoop) {
        // The reverb at the end of the loop continues at its start.
        size_t tail = std::min(input.size(), static_cast<size_t>(settings.Time * 1.2f * kSampleRate));
        for (size_t i = input.size() - tail; i < input.size(); ++i) room.Next(input[i], i);
    }
    float gain = ToGain(settings.Level);
    std::vector<Frame> out(input.size());
    for (size_t i = 0; i < input.size(); ++i) {
        Frame wet = room.Next(input[i], i);
        out[i] = {wet.Left * gain, wet.Right * gain};
    }
    return out;
}

}  // namespace game
