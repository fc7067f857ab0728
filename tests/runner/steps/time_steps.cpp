#include "runner/scenario.h"
#include "support/game/event_dates.h"

STEP("wait") { scenario.Run.Wait(step.Number()); }

STEP("clock") {
    scenario.Run.Clock.Move(step.Duration());
    scenario.Run.Frames(2);
}

STEP("date") {
    scenario.Run.Clock.SetAhead(step.Duration());
    scenario.Run.Frames(2);
}

STEP("date from network") {
    scenario.Run.Clock.SetAhead(step.Duration(), engine::DateSource::Network);
    scenario.Run.Frames(2);
}

STEP("restart") { scenario.Restart({}); }

STEP("restart after") { scenario.Restart(step.Duration()); }

STEP("restart at") {
    const engine::TimeSpan away = UntilFirstHourOf(scenario.Run, step.Word());
    scenario.Restart(step.IsOver() ? away : away + step.Duration());
}
