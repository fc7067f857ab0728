/*
 * Reports houses, the orders of characters and the number of free workers to tests. Houses and
 * characters are picked from the entities of GameState and keyed by entity id, so of two with the
 * same id the later one stays.
 */
#include "engine/strings/format.h"
#include "features/buildings/characters/order_phase.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/workers/worker_group.h"
#include "support/game/game_run.h"
#include "support/game/game_state_json.h"

using namespace engine;
using namespace game;

STATE_KEY("houses", Lasting) {
    Json houses = Json::Object();
    for (const EntityPtr& entity : run.Get<GameState>().Entities) {
        const auto* house = entity->Find<HouseComponent>();
        if (!house) continue;
        houses[entity->Id()] = Json::Object{{"parts", house->ElementCount},
                                            {"built", entity->IsActive},
                                            {"rank", house->Rank},
                                            {"rating", house->RankProgress}};
    }
    return houses;
}

STATE_KEY("neighbours", Lasting) {
    // Indexed by the number of the phase, so the words must stand in the order of the enum's
    // values, and a new phase needs a word here.
    constexpr const char* kPhases[] = {"resting", "idle", "asking", "working", "ready"};
    Json neighbours = Json::Object();
    for (const EntityPtr& entity : CharactersOf(run.Get<GameState>())) {
        neighbours[entity->Id()] = Json::Object{{"order", entity->Get<CharacterComponent>().Product},
                                                {"phase", kPhases[static_cast<int>(PhaseOf(*entity))]}};
    }
    return neighbours;
}

STATE_KEY("freeWorkers", Lasting) {
    const auto& workers = run.Get<GameState>().WorkerGroup;
    // Without a worker group the answer is 0, the same as when every worker is busy.
    return workers ? workers->FreeWorkerCount() : 0;
}
