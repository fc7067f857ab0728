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

// Spreads a click into a short rush.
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

// Eight delays of unrelated lengths that feed one another.
class Room {
public:
    explicit Room(const Reverb& settings) {
        _damping = 1 - std::exp(-2 * std::numbers::pi_v<float> * settings.Damping / kSampleRate);
        for (size_t i = 0; i < kLines; ++i)
            _feedback[i] = std::pow(10.f, -3 * static_cast<float>(kLengths[i]) / (settings.Time * kSampleRate));
    }

    Frame Next(Frame in) {
        for (Diffuser& d : _left) in.Left = d.Next(in.Left);
        for (Diffuser& d : _right) in.Right = d.Next(in.Right);
        float sum = 0;
        std::array<float, kLines> values;
        for (size_t i = 0; i < kLines; ++i) {
            _soft[i] += _damping * (_lines[i].Read() * _feedback[i] - _soft[i]);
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
    static constexpr std::array<size_t, kLines> kLengths{1327, 1493, 1693, 1879, 2089, 2333, 2593, 2887};
    std::array<Delay, kLines> _lines{Delay(kLengths[0]), Delay(kLengths[1]), Delay(kLengths[2]), Delay(kLengths[3]),
                                     Delay(kLengths[4]), Delay(kLengths[5]), Delay(kLengths[6]), Delay(kLengths[7])};
    std::array<float, kLines> _soft{};
    std::array<float, kLines> _feedback{};
    float _damping;
    std::array<Diffuser, 3> _left{Diffuser(149), Diffuser(331), Diffuser(563)};
    std::array<Diffuser, 3> _right{Diffuser(167), Diffuser(311), Diffuser(587)};
};

}  // namespace

std::vector<Frame> RenderReverb(const std::vector<Frame>& input, const Reverb& settings, bool isLoop) {
    Room room(settings);
    if (isLoop) {
        // What still rings at the end is there again at the start.
        size_t tail = std::min(input.size(), static_cast<size_t>(settings.Time * 1.2f * kSampleRate));
        for (size_t i = input.size() - tail; i < input.size(); ++i) room.Next(input[i]);
    }
    float gain = ToGain(settings.Level);
    std::vector<Frame> out(input.size());
    for (size_t i = 0; i < input.size(); ++i) {
        Frame wet = room.Next(input[i]);
        out[i] = {wet.Left * gain, wet.Right * gain};
    }
    return out;
}

}  // namespace game
