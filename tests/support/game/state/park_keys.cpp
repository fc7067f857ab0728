/*
 * Describes the park to tests by joining three saved sections: the park itself, its daily rewards
 * and the live events. The part about the event is present only while one is running.
 */
#include "save/sections/live_ops_data.h"
#include "save/sections/twisted_park_daily_rewards_data.h"
#include "save/sections/twisted_park_data.h"
#include "support/game/game_run.h"
#include "support/game/game_state_json.h"

using namespace engine;
using namespace game;

namespace {

Json Listed(const std::vector<int>& numbers) { return Json::List(numbers.begin(), numbers.end()); }

}  // namespace

// {variant, cleared, healed, hasGift}, and for the event that runs {level, points, claimed}
STATE_KEY("park", Lasting) {
    const TwistedParkData& data = *run.Get<TwistedParkDataProvider>().Data;
    Json park = Json::Object();
    park["variant"] = data.VariantData.VariantId;
    park["cleared"] = Listed(data.AreasData.UnlockedAreasIndices);
    park["healed"] = Listed(data.AreasData.HealedAreasIndices);
    // There is a gift only if the reward hasn't been collected and at least one area is healed. A
    // new park therefore reports false.
    park["hasGift"] = !run.Get<TwistedParkDailyRewardsDataProvider>().Data->IsRewardCollected &&
                      !data.AreasData.HealedAreasIndices.empty();
    for (const auto& event : run.Get<LiveOpsDataProvider>().EventsOf<ParkHealingData>()) {
        // Both of these statuses count as running. With any other, level, points and claimed stay
        // absent, and if two events ran, the later one would stay.
        if (event->Status != LiveOpsStatus::Active && event->Status != LiveOpsStatus::LastChance) continue;
        park["level"] = event->CurrentLevelIndex;
        park["points"] = event->CurrentProgress;
        park["claimed"] = Listed(event->ClaimedRewardsIndices);
    }
    return park;
}
