/*
 * Reports the state of the lottery event to tests: the wheel's level, how many elements are gone
 * from it, the spins and the progress.
 */
#include "save/sections/live_ops_data.h"
#include "support/game/game_run.h"
#include "support/game/game_state_json.h"

using namespace engine;
using namespace game;

// {wheel, taken, spins, energy}, once Sandcastle Week has been launched.
STATE_KEY("sand", Lasting) {
    Json sand = Json::Object();
    for (const auto& record : run.Get<LiveOpsDataProvider>().Data->LiveOpsesData) {
        // Live events of all kinds share one list, so the cast picks the lottery. Without one the
        // object stays empty.
        const auto* lottery = dynamic_cast<const LotteryData*>(record.get());
        if (!lottery) continue;
        sand["wheel"] = lottery->WheelLevel;
        sand["taken"] = static_cast<int>(lottery->RemovedElementsIndices.size());
        sand["spins"] = lottery->TotalSpinCounter;
        sand["energy"] = lottery->CurrentProgress;
    }
    return sand;
}
