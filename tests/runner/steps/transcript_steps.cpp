#include <algorithm>

#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "runner/scenario.h"
#include "support/game/board_stage.h"

using namespace engine;

STEP("log") { Require(scenario.Run.HasLogged(step.Word()), "the log hasn't had that text"); }

STEP("allow") { scenario.AllowedErrors.push_back(step.Word()); }

STEP("skip") { scenario.Told.Skip(); }

STEP("expect event") {
    std::string name = step.Word(), parameters = step.Word();
    std::vector<std::string> sent = EventsOf(scenario.Run, name);
    auto fits = [&parameters](const std::string& event) { return Contains(event, parameters); };
    Require(std::ranges::any_of(sent, fits), "those that were sent: " + Join(sent, "\n"));
}

STEP("expect sent") {
    std::string next = scenario.Told.TakeEvent();
    const std::string expected = Join(step.Rest(), " ");
    const size_t any = std::min(expected.find('*'), expected.size());
    const std::string_view begin = std::string_view(expected).substr(0, any);
    const std::string_view end = std::string_view(expected).substr(std::min(any + 1, expected.size()));
    if (any == expected.size() ? next == expected : next.starts_with(begin) && next.ends_with(end)) return;
    throw std::runtime_error(Format("there came\n{0}\n{1}", next, scenario.Told.TakeEvents()));
}

STEP("expect heard") {
    std::string sounds = scenario.Told.TakeSounds();
    Require(sounds == Join(step.Rest(), " "), "there came " + sounds);
}
