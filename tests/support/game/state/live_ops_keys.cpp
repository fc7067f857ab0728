/*
 * Replaces the trigger initializer at launch in runs without events, and reports the saved status
 * of each live event to tests.
 */
#include "engine/strings/format.h"
#include "liveops/framework/triggers/activatable_trigger_initializer.h"
#include "save/sections/live_ops_data.h"
#include "support/game/game_run.h"
#include "support/game/game_state_json.h"

using namespace engine;
using namespace game;

AT_LAUNCH("events") {
    // Binds nothing if the run has events, which leaves the game's own binding in force.
    if (!run.Options().HasEvents) run.Services().BindInstance(std::make_unique<EventsSwitchedOff>());
}

// {id: status}
STATE_KEY("liveOps", Passing) {
    Json statuses = Json::Object();
    for (const auto& record : run.Get<LiveOpsDataProvider>().Data->LiveOpsesData)
        statuses[record->ID] = ToText(record->Status);
    return statuses;
}
