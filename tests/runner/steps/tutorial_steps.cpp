#include <stdexcept>

#include "controllers/ui/dialogue_windows.h"
#include "runner/scenario.h"
#include "support/game/tutorial_stage.h"

STEP("follow the hand") {
    if (!FollowHand(scenario.Run, scenario.Hands)) throw std::runtime_error("no hand shows anything");
}

STEP("dialogue") {
    scenario.Run.Get<game::DialogueWindows>().ShowDialogue(step.Word(), game::kAdditionalPriority);
    scenario.Run.Frames(2);
}
