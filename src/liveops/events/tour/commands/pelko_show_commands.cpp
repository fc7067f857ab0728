/*
 * Restarts the tutorials of the show on command. Two of them are reset each time, while the
 * progress one runs again only as long as the save does not list it as finished.
 */
#include "liveops/events/tour/commands/pelko_show_commands.h"

#include <algorithm>
#include <string_view>

#include "engine/records/define.h"
#include "framework/commands/command_context.h"
#include "save/sections/tutorial_data.h"
#include "tutorial/i_tutorial_controller.h"

DEFINE_RECORD(game::CachePelkoShowSelectedNodeCommand)
DEFINE_RECORD(game::SetPelkoShowProgressCommand)
DEFINE_RECORD(game::UpdatePelkoShowStageCommand)
DEFINE_RECORD(game::UpdatePelkoShowStepCommand)
DEFINE_RECORD(game::StartPelkoShowTutorialCommand)

namespace game {

using namespace engine;

Task<> StartPelkoShowTutorialCommandHandler::Process(StartPelkoShowTutorialCommand&, const CommandContext&) {
    constexpr std::string_view kFirstStart = "TPS1", kThird = "TPS3", kProgress = "TPP";
    _tutorials->ResetTutorial(kFirstStart);
    _tutorials->ResetTutorial(kThird);
    // The save is the only guard here: once finished, this tutorial is neither reset nor started.
    // The third one is reset but not started here.
    if (!std::ranges::count(_save.Data->FinishedTutorials, kProgress)) {
        _tutorials->ResetTutorial(kProgress);
        _tutorials->StartTutorial(kProgress);
    }
    _tutorials->StartTutorial(kFirstStart);
    return DoneTask();
}

}  // namespace game
