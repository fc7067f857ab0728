/*
 * Switches quests off at launch if the run wants none, and reports quests, their lists and the
 * claimed finds to tests from the saved data.
 */
#include "features/progression/quests/quest_initializer.h"
#include "save/sections/items_book_data.h"
#include "save/sections/quests_data.h"
#include "support/game/game_state_json.h"

using namespace engine;
using namespace game;

AT_LAUNCH("quests") {
    if (!run.Options().HasQuests) run.Services().Bind<WithoutQuests>();
}

STATE_KEY("quests", Lasting) {
    const QuestsData& saved = *run.Get<QuestsDataProvider>().Data;
    Json statuses = Json::Object();
    // Ids of finished quests go in first, so a quest that is also in one of the active lists gets
    // the word from there.
    for (const std::string& id : saved.ProgressData.FinishedQuestIDs) statuses[id] = "finished";
    // Pointers, so that the four lists are walked without being copied.
    for (const auto* list : {&saved.ProgressData.ActiveQuests, &saved.DailyData.ActiveQuests,
                             &saved.WeeklyData.ActiveQuests, &saved.BootcampData.ActiveQuests}) {
        for (const auto& quest : *list) {
            // A finished quest stays "claimable" until its reward is received: only both together
            // make it "finished".
            statuses[quest->ID] = quest->Status != QuestStatus::Finished ? "open"
                                  : quest->RewardReceived                ? "finished"
                                                                         : "claimable";
        }
    }
    return statuses;
}

STATE_KEY("questLists", Lasting) {
    const QuestsData& saved = *run.Get<QuestsDataProvider>().Data;
    auto isClaimed = [](const auto& quest) { return quest->RewardReceived; };
    return Json::Object{{"streak", saved.DailyData.CurrentDay},
                        {"claimedToday", std::ranges::count_if(saved.DailyData.ActiveQuests, isClaimed)},
                        {"weeklyPrizes", saved.WeeklyData.ReceivedRewards.size()},
                        {"bootcampGift", saved.BootcampData.FinalRewardReceived}};
}

STATE_KEY("findsClaimed", Lasting) {
    const auto& finds = run.Get<ItemsBookDataProvider>().Data->ExploredEntities;
    // Counts the finds whose reward is collected, not all that were explored.
    return std::ranges::count(finds, true, &ExploredEntityData::IsRewardCollected);
}
