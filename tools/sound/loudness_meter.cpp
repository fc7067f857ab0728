/*
 * Computes loudness from blocks of 0.1 s. Add weights both channels and sums their squares into
 * the current block, Moments averages every four neighbouring blocks, and Loudest and Whole reduce
 * these overlapping moments to one figure.
 */
#include "loudness_meter.h"

#include <algorithm>
#include <cmath>

namespace game {
namespace {

constexpr size_t kBlock = kSampleRate / 10;
constexpr size_t kBlocksOfAMoment = 4;

// The lower limit keeps the logarithm finite: silence reads about -120.7.
float ToLufs(double power) { return static_cast<float>(-0.691 + 10 * std::log10(std::max(power, 1e-12))); }

// The mean of the values above this floor.
double MeanAbove(const std::vector<double>& moments, double floor) {
    double sum = 0;
    int count = 0;
    for (double moment : moments) {
        if (moment <= floor) continue;
        sum += moment;
        ++count;
    }
    return count > 0 ? sum / count : 0;
}

}  // namespace

double LoudnessMeter::Section::Next(double in) {
    double out = B0 * in + Z1;
    // Z1 needs the old Z2, so it is updated first.
    Z1 = B1 * in - A1 * out + Z2;
    Z2 = B2 * in - A2 * out;
    return out;
}

void LoudnessMeter::Add(Frame frame) {
    if (_count++ % kBlock == 0) _blocks.push_back(0);
    double left = _left.Next(frame.Left), right = _right.Next(frame.Right);
    _blocks.back() += left * left + right * right;
}

std::vector<double> LoudnessMeter::Moments() const {
    std::vector<double> moments(_blocks.size());
    for (size_t i = 0; i < _blocks.size(); ++i) {
        for (size_t j = i; j < std::min(i + kBlocksOfAMoment, _blocks.size()); ++j) moments[i] += _blocks[j];
        // Always divides by four full blocks, so blocks beyond the end count as silence.
        moments[i] /= kBlocksOfAMoment * kBlock;
    }
    return moments;
}

float LoudnessMeter::Loudest() const {
    std::vector<double> moments = Moments();
    return ToLufs(moments.empty() ? 0 : std::ranges::max(moments));
}

float LoudnessMeter::Whole() const {
    constexpr double kSilent = 1.17e-7;  // -70 LUFS
    constexpr double kPause = 0.1;       // 10 dB below the rest
    std::vector<double> moments = Moments();
    // Works in two passes: the mean without silence sets the bar, and a mean of 0.01 then drops
    // moments up to 0.001.
    return ToLufs(MeanAbove(moments, std::max(kSilent, kPause * MeanAbove(moments, kSilent))));
}

}  // namespace game
