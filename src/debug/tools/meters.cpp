#include "debug/tools/meters.h"

#include <numeric>

#include "engine/device/hardware.h"
#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"
#include "engine/scene/scenes.h"
#include "engine/strings/format.h"

DEFINE_COMPONENT(game::FPSMeter)
DEFINE_COMPONENT(game::MemoryProfiler)

namespace game {

using namespace engine;

void FPSMeter::OnCreated() {
    Owner().SetActive(false);
    Owner().SurviveSceneChange();
}

void FPSMeter::OnUpdate() {
    const FrameClock& clock = FrameLoop::Current().Clock();
    if (clock.UnscaledTime <= _timer) return;
    // A sixtieth of a second as a float is slightly too large, and would be shown as 59.
    constexpr float kRounding = 0.001f;
    _fpsText->Text =
        Format("{0:00}", clock.UnscaledDelta > 0 ? static_cast<int>(1 / clock.UnscaledDelta + kRounding) : 0);
    _timer = clock.UnscaledTime + _hudRefreshRate;
}

void MemoryProfiler::OnEnabled() {
    _frameTimes = {};
    _lastThreadTime = ThreadSeconds();
}

void MemoryProfiler::OnUpdate() {
    double now = ThreadSeconds();
    _frameTimes[_nextFrameTime++ % _frameTimes.size()] = now - std::exchange(_lastThreadTime, now);
    double average = std::accumulate(_frameTimes.begin(), _frameTimes.end(), 0.0) / _frameTimes.size();
    _statsText->Text = Format("Frame Time: {0:F2} ms\nGC Memory: {1} MB\nSystem Memory: {2} MB\n", average * 1000,
                              HeapMegabytes(), UsedMegabytes());
}

void FPSCheatController::Describe(CheatPage<FPSCheatController>& page) {
    page.Name = "FPS controller";
    page.SortingOrder = 9999;
    page.Switch("Visibility", &FPSCheatController::_isOn, &FPSCheatController::OnToggleChange);
}

void FPSCheatController::OnToggleChange() {
    auto* meter = Scenes::Current().FindComponent<FPSMeter>(true);
    if (!meter) return LogError("There is no FPSMeter in the scene");
    meter->Owner().SetActive(_isOn.IsOn);
    LogInfo(Format("[CHEATS]: FPS visibility switched to {0}", _isOn.IsOn));
}

}  // namespace game
