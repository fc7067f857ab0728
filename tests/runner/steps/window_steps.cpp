#include "runner/scenario.h"

namespace {

// Events open their windows one after another, in no order that a scenario should know.
void CloseWindowsUntil(Scenario& scenario, const std::string& wanted) {
    constexpr int kMostWindows = 20;
    for (int i = 0; i < kMostWindows; ++i) {
        scenario.Run.Wait(1);
        if (!wanted.empty() && scenario.Hands.Sees(wanted)) return;
        // Some help must be read to its end.
        const char* way = scenario.Hands.Sees("Close") ? "Close" : "Help/Panel/Content/Next";
        if (!scenario.Hands.Sees(way)) return;
        scenario.Hands.Tap(scenario.Hands.Find(way));
    }
    throw std::runtime_error("the windows don't end");
}

}  // namespace

STEP("close windows") { CloseWindowsUntil(scenario, {}); }

STEP("close windows until") { CloseWindowsUntil(scenario, step.Word()); }
