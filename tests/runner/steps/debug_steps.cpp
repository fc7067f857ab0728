#include "runner/scenario.h"
#include "support/game/cheats.h"

STEP("cheat") {
    std::string label = step.Word();
    RunCheat(scenario.Run, label, step.Rest());
}
