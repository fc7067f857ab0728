/*
 * Reports progress in battle passes and mini events to tests in one common shape, although the two
 * kinds of saved data name their fields differently.
 */
#include "save/sections/live_ops_data.h"
#include "support/game/game_run.h"
#include "support/game/game_state_json.h"

using namespace engine;
using namespace game;

// Of passes and mini events, {id: {level, points, claimed, final}}. Levels count as their windows show them.
STATE_KEY("ladders", Lasting) {
    Json ladders = Json::Object();
    auto note = [&ladders](const std::string& id, int level, int points, size_t claimed, bool isFinalClaimed) {
        Json& ladder = ladders[id] = Json::Object();
        ladder["level"] = level;
        ladder["points"] = points;
        ladder["claimed"] = static_cast<int>(claimed);
        ladder["final"] = isFinalClaimed;
    };
    for (const auto& record : run.Get<LiveOpsDataProvider>().Data->LiveOpsesData) {
        // Events that were never launched are left out, as they would otherwise look like ladders
        // at level 1.
        if (record->LaunchesCount == 0) continue;
        if (const auto* pass = dynamic_cast<const BattlePassData*>(record.get())) {
            // The saved level counts from zero, so 0 is reported as 1. Free and paid rewards are
            // added: 3 and 2 give 5 claimed.
            note(pass->ID, pass->CurrentLevel + 1, pass->CurrentProgress,
                 pass->CollectedFreeRewards.size() + pass->CollectedPaidRewards.size(), pass->FinalRewardCollected);
        } else if (const auto* mini = dynamic_cast<const MiniLiveOpsData*>(record.get())) {
            note(mini->ID, mini->CurrentLevelIndex + 1, mini->CurrentProgress, mini->CollectedLevelsRewards.size(),
                 mini->FinalRewardIsCollected);
        }
    }
    return ladders;
}
