#pragma once

#include <array>

#include "debug/menu/cheat_page.h"
#include "engine/ui/widgets/label.h"

namespace game {

// The rate of a single frame, now and then. It starts hidden, and outlives the scenes.
class FPSMeter final : public engine::Component, public engine::IUpdated {
private:
    void OnCreated() override;
    void OnUpdate() override;

    engine::Ref<engine::Label> _fpsText;
    float _hudRefreshRate = 1;  // real seconds
    RECORD_FROM(engine::Component, FPSMeter, _fpsText, _hudRefreshRate)

    double _timer = 0;
};

// The game thread's time for a frame, what the heap has reserved, and what the process holds.
class MemoryProfiler final : public engine::Component, public engine::IUpdated {
private:
    void OnEnabled() override;
    void OnUpdate() override;

    engine::Ref<engine::Label> _statsText;
    RECORD_FROM(engine::Component, MemoryProfiler, _statsText)

    std::array<double, 15> _frameTimes{};  // those not yet measured count as 0
    size_t _nextFrameTime = 0;
    double _lastThreadTime = 0;
};

class FPSCheatController final : public CheatSet {
public:
    static void Describe(CheatPage<FPSCheatController>& page);

    void OnToggleChange();

private:
    CheatSwitch _isOn;
};

}  // namespace game
