#include "save/sections/live_ops_data.h"
#include "support/game/game_run.h"
#include "support/game/game_state_json.h"

using namespace engine;
using namespace game;

// {spins, gifts, points}, once the sweet machine has been launched: gifts are those of its track that were paid.
STATE_KEY("sweets", Lasting) {
    Json sweets = Json::Object();
    for (const auto& record : run.Get<LiveOpsDataProvider>().Data->LiveOpsesData) {
        const auto* luck = dynamic_cast<const DovoredoVaruData*>(record.get());
        if (!luck) continue;
        sweets["spins"] = luck->SpinsCounter;
        sweets["gifts"] = luck->ReceivedRewardLevel + 1;
        sweets["points"] = luck->CurrentProgress;
    }
    return sweets;
}
