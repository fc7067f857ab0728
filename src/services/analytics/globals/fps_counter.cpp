/*
 * Turns the duration of each frame into a rate and reports the figures at a fixed interval. A
 * frame goes from OnUpdate through AddFrame into the ring of samples, where Store keeps the
 * average up to date. Two timers then decide whether the median is found and whether a report goes
 * out.
 */
#include "services/analytics/globals/fps_counter.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/device/hardware.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::FpsCounter)

namespace game {

using namespace engine;

namespace {

constexpr float kMedianFpsCalculateTime = 1;
constexpr float kSpikeDetectionMultiplier = 2.5f;

}  // namespace

int FpsCounter::Ram() { return Hardware::OfThisDevice().MemoryMegabytes; }

// Unscaled time keeps the measured rate independent of a slowed or paused game clock.
void FpsCounter::OnUpdate() { AddFrame(FrameLoop::Current().Clock().UnscaledDelta); }

void FpsCounter::AddFrame(float seconds) {
    _currentFps = seconds > 0 ? 1 / seconds : INFINITY;
    // Rates are cut to whole numbers and capped to fit the sample type: 0.016 seconds give 62.5,
    // stored as 62. A frame without duration gives infinity, stored as 0.
    Store(std::isfinite(_currentFps) ? static_cast<int16_t>(std::min<float>(_currentFps, INT16_MAX)) : 0);

    // This comes before the report, so that a report due in the same frame carries the new median.
    if ((_medianFpsCalculateTimePassed += seconds) >= kMedianFpsCalculateTime) {
        _medianFpsCalculateTimePassed = 0;
        FindMedian();
    }
    if ((_reportRateTimePassed += seconds) >= _reportRateTime) {
        _reportRateTimePassed = 0;
        ReportReady(FpsReport{_averageFps, _medianFps, _spikesCount, Ram()});
        _spikesCount = 0;
    }
}

void FpsCounter::Store(int16_t sample) {
    if (_indexSample == kCapacity) {
        // Spikes are counted just before the ring starts again, because only then do the samples
        // lie in time order from the first index to the last.
        CountSpikes();
        _indexSample = 0;
    }
    // The exchange stores the new sample and returns the one it replaces, so the sum changes by
    // the difference: 60 in place of 50 adds 10. This avoids adding up the whole ring for each
    // frame.
    _averageAddedFps += sample - std::exchange(_fpsSamples[_indexSample++], sample);
    _fpsSamplesCount = std::min(_fpsSamplesCount + 1, kCapacity);
    _averageFps = static_cast<float>(_averageAddedFps) / static_cast<float>(_fpsSamplesCount);
}

void FpsCounter::CountSpikes() {
    for (int i = 0; i + 1 < kCapacity; ++i) {
        // A drop to 1/2.5 of the rate before it, or lower, counts: from 60 to 24 is a spike, from
        // 60 to 25 is not.
        if (_fpsSamples[i + 1] * kSpikeDetectionMultiplier <= _fpsSamples[i]) ++_spikesCount;
    }
}

// Unused entries are 0, and come first after sorting.
void FpsCounter::FindMedian() {
    // The search reorders its input, so it works on a copy and leaves the ring in time order.
    auto sorted = _fpsSamples;
    // With 100 samples the index is 99, still among the 924 zeros in front, so the median is 0.
    // With a full ring the index is 512.
    auto median = sorted.begin() + std::min(kCapacity / 2, _fpsSamplesCount - 1);
    std::ranges::nth_element(sorted, median);
    _medianFps = *median;
}

}  // namespace game
