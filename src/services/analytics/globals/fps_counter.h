#pragma once

#include <array>

#include "engine/scene/component.h"
#include "services/analytics/i_fps_counter.h"

namespace game {

// Measures the frame rate over the last 1024 frames, without allocating memory.
class FpsCounter final : public engine::Component, public IFpsCounter, public engine::IUpdated {
public:
    float CurrentFps() const { return _currentFps; }
    float AverageFps() const { return _averageFps; }
    // 0 until half of the samples are there.
    float MedianFps() const { return _medianFps; }
    // The number of sudden drops, counted each time that the buffer was filled since the last report.
    int SpikesCount() const { return _spikesCount; }
    static int Ram();

    void SetReportRateTime(float seconds) override { _reportRateTime = seconds; }
    void OnUpdate() override;
    void AddFrame(float seconds);

    RECORD_FROM(engine::Component, FpsCounter, _reportRateTime)

private:
    static constexpr int kCapacity = 1024;

    void Store(int16_t sample);
    void CountSpikes();
    void FindMedian();

    float _reportRateTime = 60;

    float _currentFps = 0;
    float _averageFps = 0;
    float _medianFps = 0;
    int _spikesCount = 0;
    std::array<int16_t, kCapacity> _fpsSamples{};
    int _fpsSamplesCount = 0;
    int _indexSample = 0;
    int _averageAddedFps = 0;  // the sum of all samples
    float _medianFpsCalculateTimePassed = 0;
    float _reportRateTimePassed = 0;
};

}  // namespace game
