/*
 * Sums up the daily, weekly and bootcamp quests for one button: the day's progress, waiting
 * rewards and unseen quests. UpdateDailyButtonData computes all of it anew from the quest service
 * and the saved section, both at Init and when the status of a listed quest changes.
 */
#include "features/progression/quests/ui/lists/daily_quest_button_view_model.h"

#include <algorithm>

#include "controllers/ui_routes.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "features/progression/quests/kinds/final_quests.h"
#include "features/progression/quests/quest_service.h"
#include "features/progression/quests/quest_system.h"
#include "framework/routes/i_app_router.h"

DEFINE_COMPONENT(game::DailyQuestButtonViewModel)

namespace game {

using namespace engine;

void DailyQuestButtonViewModel::Construct(IAppRouter& router, QuestService& quests, QuestSystem& system,
                                          QuestsDataProvider& section) {
    _router = &router;
    _quests = &quests;
    _section = &section;
    system.QuestsStatusChanged.Add(*this, [this](const QuestList& changed) {
        // Changes that concern only quests of type Progress don't refresh the button.
        auto isListed = [](const QuestPtr& quest) { return quest->Data->Type != QuestType::Progress; };
        if (std::ranges::any_of(changed, isListed)) UpdateDailyButtonData();
    });
}

void DailyQuestButtonViewModel::UpdateDailyButtonData() {
    const QuestList& daily = _quests->DailyQuests();
    const QuestList& weekly = _quests->WeeklyQuests();
    auto isDone = [](const QuestPtr& quest) { return quest->IsFinished() && !IsFinalDaily(*quest); };
    DailyProgress = static_cast<int>(std::ranges::count_if(daily, isDone));
    // Takes off the final quest, which isDone leaves out as well, so the list is expected to hold
    // exactly one. With five quests, two ordinary ones of them finished, the text is 2/4. An empty
    // list gives -1, and HasDaily is false.
    DailyTarget = static_cast<int>(daily.size()) - 1;
    HasDaily = DailyTarget > 0;
    ProgressText = Format("{0}/{1}", *DailyProgress, *DailyTarget);
    Ratio = ProgressRatio(DailyProgress, DailyTarget);

    auto hasRewards = [](const QuestList& quests) { return std::ranges::any_of(quests, &Quest::HasRewardWaiting); };
    HasAnyRewards = hasRewards(daily) || hasRewards(weekly) || hasRewards(_quests->BootcampQuests());
    // An empty list doesn't count as new, even if its flag is still unset.
    HasNewQuests = (!daily.empty() && !_section->Data->DailyData.ViewedByPlayer) ||
                   (!weekly.empty() && !_section->Data->WeeklyData.ViewedByPlayer);
    HasRewardsMarker = HasAnyRewards && !HasNewQuests;
}

void DailyQuestButtonViewModel::OpenDailyQuest() {
    // Comes before the route, so that the window opens on quests that are already updated.
    _quests->UpdateManualQuests();
    _router->Run(ui_routes::kOpenDailyQuestWindow()).Forget();
}

}  // namespace game
