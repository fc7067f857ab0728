#include <stdexcept>

#include "controllers/ui/dialogue_windows.h"
#include "runner/scenario.h"
#include "support/game/tutorial_stage.h"
#include "tutorial/running/tutorial_service.h"
#include "ui/help/tutorial_boosters_help_view_model.h"
#include "ui/help/tutorial_help_view_model.h"
#include "ui/windows/i_ui_manager.h"

STEP("follow the hand") {
    if (!FollowHand(scenario.Run, scenario.Hands)) throw std::runtime_error("no hand shows anything");
}

STEP("dialogue") {
    scenario.Run.Get<game::DialogueWindows>().ShowDialogue(step.Word(), game::kAdditionalPriority);
    scenario.Run.Frames(2);
}

STEP("lesson") {
    auto& tutorials = scenario.Run.Get<game::TutorialService>();
    const std::string id = step.Word();
    tutorials.ResetTutorial(id);
    tutorials.StartTutorial(id);
    if (!tutorials.HasTutorialStarted(id)) throw std::runtime_error("none starts in a scenario \"without tutorials\"");
    scenario.Run.Frames(2);
}

STEP("help") {
    std::string page = step.Word(), speaker = step.Word();
    auto& help = *scenario.Run.Get<game::IUiManager>().ShowInstanceAsync<game::TutorialHelpViewModel>().Result();
    help.ShowClosable(page, speaker);
    scenario.Run.Wait(0.6f);
}

STEP("booster help") {
    game::OpenBoosterHelp(scenario.Run.Get<game::IUiManager>(), step.Word()).Forget();
    scenario.Run.Wait(0.6f);
}
