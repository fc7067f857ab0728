/*
 * Turns level-ups, quest steps and battle pass changes into named events with a fixed set of keys
 * and hands them to Send. The level-up event adds values read from the facts about the current
 * board to its argument, while the other three carry only what the caller passes in. Reward ids
 * and amounts arrive as two separate lists that Paired joins into one value, and launch dates go
 * through Day.
 */
#include "engine/json/json.h"
#include "save/sections/player_data.h"
#include "services/analytics/analytics_service.h"
#include "services/analytics/game/analytics_values.h"
#include "services/analytics/game/i_analytics_facts.h"

namespace game {

using namespace analytics;

void AnalyticsService::SendLevelUp(int level) {
    // The key "type" holds the id of the map level, not a kind of level-up. The player data must
    // be loaded by now, since Data is dereferenced here.
    Parameters parameters{{"level", level},
                          {"type", _playerDataProvider.Data->MapLevelId},
                          {"cells", Facts().UsableCells()},
                          {"open_cells", Facts().EmptyCells()}};
    AddGenerators(parameters);
    parameters["orders"] = Facts().UnfinishedProgressQuests();
    // The parameters are moved away here, so anything else that belongs in the event has to be
    // added above this line.
    Send("level_up", std::move(parameters));
}

void AnalyticsService::SendQuestEvent(Text questId, Text questType, Text action, int day, Ids rewardIds,
                                      Amounts rewardAmounts) {
    Send("quest_action", {{"quest_id", questId},
                          {"quest_type", questType},
                          {"action", action},
                          {"day_number", day},
                          {"rewards", Paired(rewardIds, rewardAmounts)}});
}

void AnalyticsService::SendIslandQuestEvent(Text questId, Text action, Ids rewardIds, Amounts rewardAmounts,
                                            Date launchDate) {
    Send("island_quest", {{"quest_id", questId},
                          {"action", action},
                          {"reward", Paired(rewardIds, rewardAmounts)},
                          {"start_date", Day(launchDate)}});
}

void AnalyticsService::SendBattlePassEvent(Text battlePassId, Text result, int secondsLeft, Text pointsSource,
                                           int pointsChange, int level, Date launchDate) {
    Send("battle_pass", {{"id", battlePassId},
                         {"result", result},
                         {"time_left", secondsLeft},
                         {"points_source", pointsSource},
                         {"points_change", pointsChange},
                         {"level", level},
                         {"start_date", Day(launchDate)}});
}

}  // namespace game
