#include "engine/strings/format.h"
#include "runner/scenario.h"
#include "support/game/board_stage.h"
#include "support/game/game_state_json.h"

using namespace engine;

STEP("expect") {
    Json found = StateAt(scenario.Run, step.Word());
    bool holds = step.Take(">=")   ? found.AsDouble() >= step.Number()
                 : step.Take("<=") ? found.AsDouble() <= step.Number()
                                   : (found.IsText() ? found.AsText() : found.ToText()) == step.Word();
    Require(holds, "it is " + found.ToText());
}

STEP("expect at") {
    std::string found = EntityIdAt(scenario.Run, step.Cell());
    Require(found == step.Word(), "there stands " + found);
}

STEP("expect text") { Require(scenario.Hands.Reads(step.Word()), "no label shows it"); }

STEP("expect no text") { Require(!scenario.Hands.Reads(step.Word()), "a label shows it"); }

STEP("expect object") { Require(scenario.Hands.Sees(step.Word()), "it isn't shown"); }

STEP("expect no object") { Require(!scenario.Hands.Sees(step.Word()), "it is shown"); }

STEP("remember") { scenario.Remembered = LastingStateOf(scenario.Run); }

STEP("expect same") {
    Json now = LastingStateOf(scenario.Run);
    for (const auto& [name, before] : scenario.Remembered.AsObject()) {
        Require(now.At(name) == before, Format("{0} was\n{1}\nand is\n{2}", name, before, now.At(name)));
    }
}
