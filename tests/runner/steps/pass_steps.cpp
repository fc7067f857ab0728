#include "features/progression/battle_pass/battle_pass_service.h"
#include "liveops/events/mini/mini_live_ops_service.h"
#include "runner/scenario.h"

STEP("earn") {
    std::string id = step.Word();
    int points = step.Integer();
    auto* pass = scenario.Run.Get<game::BattlePassService>().TryGetProcessor(id);
    auto* mini = scenario.Run.Get<game::MiniLiveOpsService>().TryGetProcessor(id);
    if (pass && pass->IsPlayable()) {
        pass->AddProgress(points, nullptr, "scenario");
    } else if (mini && mini->IsPlayable()) {
        mini->ProgressCalculator.AddProgress(points);
    } else {
        throw std::runtime_error("no pass or mini event " + id + " is running");
    }
    scenario.Run.Frames(2);
}
