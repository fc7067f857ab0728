#include <algorithm>

#include "save/sections/expeditions_data.h"
#include "support/game/game_state_json.h"

using namespace engine;
using namespace game;

// What has been reached on each event island, in all its runs.
STATE_KEY("islands", Lasting) {
    Json islands = Json::Object();
    const auto& section = run.Get<ExpeditionsDataProvider>().Data;
    if (!section) return islands;
    for (const ExpeditionData& island : section->Expeditions) {
        Json reached;
        reached["finds"] = std::ssize(island.ExploredMainEntities);
        reached["flag"] = island.FlagReached;
        reached["finished"] = island.IsCompleted;
        islands[island.ID] = reached;
    }
    return islands;
}

// The number of islands that he has completed.
STATE_KEY("islandFlags", Lasting) {
    const auto& section = run.Get<ExpeditionsDataProvider>().Data;
    return section ? std::ranges::count(section->Expeditions, true, &ExpeditionData::FlagReached) : 0;
}
