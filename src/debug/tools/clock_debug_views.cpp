#include "debug/tools/clock_debug_views.h"

#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "features/floating/i_floating_timing.h"
#include "simulation/time/i_time_service.h"

DEFINE_COMPONENT(game::TimeDebugView)
DEFINE_COMPONENT(game::FloatingDebugView)

namespace game {

using namespace engine;

void TimeDebugView::OnEnabled() {
    texts.at(0)->SetTitle("Current local");
    texts.at(1)->SetTitle("Current global");
}

void TimeDebugView::OnUpdate() {
    constexpr std::string_view kPattern = "{0:dd-MM-yy HH:mm:ss}";
    texts.at(0)->SetValue(Format(kPattern, _timeService->CurrentLocal()));
    texts.at(1)->SetValue(Format(kPattern, _timeService->Current()));
}

void FloatingDebugView::Construct(ITimeService& timeService, IFloatingTiming& floatingService) {
    _timeService = &timeService;
    _floatingService = &floatingService;
}

void FloatingDebugView::OnEnabled() {
    for (size_t slot = 0; const char* title : {"Current index", "Current interval", "Interval reset", "Spawn count"})
        texts.at(slot++)->SetTitle(title);
}

void FloatingDebugView::OnUpdate() {
    TimeSpan left = _floatingService->NextIntervalReset() - _timeService->Current();
    texts.at(0)->SetValue(ToText(_floatingService->IntervalIndex()));
    texts.at(1)->SetValue(Format("{0:F2}", _floatingService->WaveSpawnInterval()));
    texts.at(2)->SetValue(Format(R"({0}{1:hh\:mm\:ss\.f})", left < TimeSpan() ? "-" : "", left));
    texts.at(3)->SetValue(ToText(_floatingService->GiftsToSpawn()));
}

}  // namespace game
