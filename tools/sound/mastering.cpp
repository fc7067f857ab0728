#include "mastering.h"

#include <algorithm>
#include <cmath>
#include <deque>

#include "decibels.h"
#include "loudness_meter.h"

namespace game {
namespace {

// -7.5 dB, since two or three sounds may play at once, with music behind them. The game plays music 4 dB quieter.
constexpr float CeilingOf(bool isLoop) { return isLoop ? 0.7f : 0.42f; }

float Peak(Frame f) { return std::max(std::abs(f.Left), std::abs(f.Right)); }

// The gain for each frame that keeps it and its neighbours below the ceiling. It is smoothed, so that it can't be
// heard.
std::vector<float> LimiterGains(const std::vector<Frame>& sound, bool isLoop) {
    constexpr long kReach = kSampleRate / 200;
    const float ceiling = CeilingOf(isLoop);
    long size = static_cast<long>(sound.size());
    auto at = [&](long i) { return isLoop ? (i % size + size) % size : std::clamp(i, 0L, size - 1); };
    std::vector<float> lowest(sound.size() + 2 * kReach);
    std::deque<std::pair<long, float>> window;  // candidates for the minimum, in rising order
    for (long i = -2 * kReach; i < size + 2 * kReach; ++i) {
        float gain = std::min(1.f, ceiling / std::max(1e-9f, Peak(sound[at(i)])));
        while (!window.empty() && window.back().second >= gain) window.pop_back();
        window.emplace_back(i, gain);
        if (window.front().first < i - 2 * kReach) window.pop_front();
        if (i >= 0) lowest[i] = window.front().second;  // the minimum around frame i - kReach
    }
    std::vector<float> gains(sound.size());
    double sum = 0;
    for (long i = 0; i < static_cast<long>(lowest.size()); ++i) {
        sum += lowest[i];
        if (i >= 2 * kReach) {
            gains[i - 2 * kReach] = static_cast<float>(sum / (2 * kReach + 1));
            sum -= lowest[i - 2 * kReach];
        }
    }
    return gains;
}

}  // namespace

float MeasureLoudness(const std::vector<Frame>& sound, bool isLoop) {
    LoudnessMeter meter;
    for (Frame frame : sound) meter.Add(frame);
    return isLoop ? meter.Whole() : meter.Loudest();
}

float Master(std::vector<Frame>& sound, float loudness, bool isLoop) {
    float gain = ToGain(loudness - MeasureLoudness(sound, isLoop));
    float peak = 0;
    for (Frame& f : sound) {
        f = {f.Left * gain, f.Right * gain};
        peak = std::max(peak, Peak(f));
    }
    if (peak <= CeilingOf(isLoop)) return 0;
    std::vector<float> gains = LimiterGains(sound, isLoop);
    for (size_t i = 0; i < sound.size(); ++i) sound[i] = {sound[i].Left * gains[i], sound[i].Right * gains[i]};
    return 20 * std::log10(peak / CeilingOf(isLoop));
}

void TrimEnd(std::vector<Frame>& sound) {
    constexpr float kSilent = 0.0018f;  // -55 dB: this can't be heard, and would only make the decoded clip larger
    constexpr size_t kFade = kSampleRate / 12;
    while (!sound.empty() && Peak(sound.back()) < kSilent) sound.pop_back();
    size_t count = std::min(kFade, sound.size() / 3);
    for (size_t i = 0; i < count; ++i) {
        float gain = static_cast<float>(i) / static_cast<float>(count);
        Frame& f = sound[sound.size() - 1 - i];
        f = {f.Left * gain, f.Right * gain};
    }
}

}  // namespace game
