#include "economy/commands/add_rewards_command.h"
#include "framework/commands/i_commands_processor.h"
#include "runner/scenario.h"
#include "services/ads/i_ad_service.h"

using namespace engine;
using namespace game;

namespace {

void Grant(GameRun& run, const std::string& id, int amount) {
    run.Get<ICommandsProcessor>().Execute(AddRewardsCommand(RewardEntries{{id, amount}}, {})).Forget();
}

}  // namespace

// Gives a look or a portrait, as quests and passes do.
STEP("reward") {
    Grant(scenario.Run, step.Word(), 1);
    scenario.Run.Frames(2);
}

// Does what a button does that is paid with an ad. The reward is a wand.
STEP("ask for an ad") {
    GameRun& run = scenario.Run;
    run.Get<IAdService>().RewardedAdProvider().ShowAd([&run] { Grant(run, "Wands", 1); }, "scenario");
    run.Frames(2);
}
