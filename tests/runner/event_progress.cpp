/*
 * Turns the running events of a save into indented lines of text, one for each. The prefix of an
 * event's id decides which part of the player's state is printed. Events of the "event_" kind also
 * get the progress of their item chain and the level of their pass.
 */
#include "runner/event_progress.h"

#include <algorithm>

#include "board/chains/entity_chain_service.h"
#include "engine/strings/format.h"
#include "save/sections/live_ops_data.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "support/game/game_run.h"
#include "support/game/game_state_json.h"

using namespace engine;
using namespace game;

namespace {

// The last thing of the chain that the player has found, and how many of each are on the board: "object_4 of 12 1 2 0 0
// 0".
std::string ChainOf(GameRun& run, const std::string& fair) {
    const auto& chains = run.Get<EntityChainService>();
    const Entities& entities = run.Get<GameState>().Entities;
    std::string furthest = "nothing", lying;
    for (int step = 1; step <= 6; ++step) {
        const std::string id = Format("{0}_object_{1}", fair, step);
        // A later step overwrites an earlier one, so the highest explored step wins even if one
        // below it is unexplored.
        if (chains.IsEntityExplored(id)) furthest = Format("object_{0}", step);
        // Each count brings its own leading space, which is why " of" below ends without one.
        lying += Format(" {0}", std::ranges::count(entities, id, &GameEntity::Id));
    }
    return furthest + " of" + lying;
}

}  // namespace

std::string EventProgressOf(GameRun& run) {
    constexpr std::string_view kFair = "event_", kPark = "park_", kIsland = "island_";
    std::string text;
    for (const auto& record : run.Get<LiveOpsDataProvider>().Data->LiveOpsesData) {
        if (record->Status != LiveOpsStatus::Active && record->Status != LiveOpsStatus::LastChance) continue;
        if (record->ID.starts_with(kPark)) text += Format("   {0} {1}\n", record->ID, StateAt(run, "park"));
        if (record->ID.starts_with(kIsland)) text += Format("   {0} {1}\n", record->ID, StateAt(run, "islands"));
        if (!record->ID.starts_with(kFair)) continue;
        // "event_x" becomes "x", which then serves as the key of the state, the start of the item
        // ids and the end of the pass name.
        const std::string fair = record->ID.substr(kFair.size());
        text += Format("   {0} {1}, {2}, pass {3}\n", fair, StateAt(run, fair), ChainOf(run, fair),
                       StateAt(run, Format("ladders.pass_{0}.level", fair)));
    }
    return text;
}
