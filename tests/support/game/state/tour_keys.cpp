/*
 * Publishes the progress that the save keeps for the tour; without a matching record the object
 * stays empty, and if several match, the values of the last one remain.
 */
#include "save/sections/live_ops_data.h"
#include "support/game/game_run.h"
#include "support/game/game_state_json.h"

using namespace engine;
using namespace game;

// {step, stage, points}, once the tour has been launched.
STATE_KEY("tour", Lasting) {
    Json tour = Json::Object();
    for (const auto& record : run.Get<LiveOpsDataProvider>().Data->LiveOpsesData) {
        const auto* show = dynamic_cast<const PelkoShowData*>(record.get());
        if (!show) continue;
        tour["step"] = show->CurrentStepID;
        tour["stage"] = show->CurrentStageIndex;
        tour["points"] = show->CurrentProgress;
    }
    return tour;
}
