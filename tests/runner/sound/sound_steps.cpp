#include <cstdio>

#include "engine/strings/format.h"
#include "runner/scenario.h"
#include "runner/sound/recording.h"

using namespace engine;

STEP("record") { scenario.Sound = Recording::Begin(); }

STEP("sound") {
    Require(scenario.Sound != nullptr, "nothing is being recorded");
    scenario.Sound->Write(scenario.OutputFile(step));
    std::fputs(scenario.Sound->Report().c_str(), stdout);
}
