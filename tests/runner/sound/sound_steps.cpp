#include <cstdio>

#include "engine/strings/format.h"
#include "runner/scenario.h"
#include "runner/sound/recording.h"

using namespace engine;

STEP("record") { scenario.Sound = Recording::Begin(); }

static const Recording& Recorded(const Scenario& scenario) {
    Require(scenario.Sound != nullptr, "nothing is being recorded");
    return *scenario.Sound;
}

STEP("sound") {
    Recorded(scenario).Write(scenario.OutputFile(step));
    std::fputs(Recorded(scenario).Report().c_str(), stdout);
}

STEP("expect loudness") {
    constexpr float kUnheard = 0.01f;  // seconds
    const float loudness = Recorded(scenario).Loudness(), lowest = step.Number();
    step.Expect("to");
    Require(loudness >= lowest && loudness <= step.Number(), Format("it is {0:F1} LUFS", loudness));
    const float bent = Recorded(scenario).SecondsBent();
    Require(bent < kUnheard, Format("for {0:F3} s the mixer had to bend it", bent));
}
