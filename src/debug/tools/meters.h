#pragma once

#include <array>

#include "debug/menu/cheat_page.h"
#include "engine/ui/widgets/label.h"

namespace game {

// Regularly shows the rate of a single frame. It is hidden at first, and exists longer than the scenes.
class FPSMeter final : public engine::Component, public engine::IUpdated {
private:
    void OnCreated() override;
    void OnUpdate() override;

    engine::Ref<engine::Label> _fpsText;
    float _hudRefreshRate = 1;  // real seconds
    RECORD_FROM(engine::Component, FPSMeter, _fpsText, _hudRefreshRate)

    double _timer = 0;
};

// Shows how long the game thread needs for a frame, how much memory the heap has reserved, and how much the process
// uses.
class MemoryProfiler final : public engine::Component, public engine::IUpdated {
private:
    void OnEnabled() override;
    void OnUpdate() override;

    engine::Ref<engine::Label> _statsText;
    RECORD_FROM(engine::Component, MemoryProfiler, _statsText)

    std::array<double, 15> _frameTimes{};  // entries that aren't measured yet are 0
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
