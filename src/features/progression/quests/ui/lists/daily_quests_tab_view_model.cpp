/*
 * Fills the tab of daily quests: the rows, the strip of streak days and the time left. OnSelection
 * spawns what is needed, then sorts, scrolls and updates; UpdateQuestViews later refreshes only
 * the strip's states.
 */
#include "features/progression/quests/ui/lists/daily_quests_tab_view_model.h"

#include <algorithm>

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/scene/template.h"
#include "features/progression/quests/kinds/final_quests.h"
#include "features/progression/quests/quest_service.h"
#include "ui/view_models/icon_path.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::DailyRewardViewModel)
DEFINE_COMPONENT(game::DailyHelpViewModel)
DEFINE_COMPONENT(game::DailyQuestsTabViewModel)

namespace game {

using namespace engine;

// Exactly one of the three flags ends up true, and a received day is never shown as today.
void DailyRewardViewModel::SetState(bool isToday, bool isReceived) {
    IsReceived = isReceived;
    IsToday = isToday && !isReceived;
    IsDefault = !isToday && !isReceived;
}

const QuestList& DailyQuestsTabViewModel::Quests() const { return Service->DailyQuests(); }

void DailyQuestsTabViewModel::OnSelection() {
    // The strip is rebuilt only together with the rows, so it follows a new quest list once
    // CheckTimers has dropped the old rows.
    if (SpawnQuests()) SpawnRewards();
    SortQuests();
    ScrollToTop();
    UpdateQuestViews();
    // Sets the timer at once instead of leaving it stale until the next update.
    OnUpdate();
    MarkViewed(Section->Data->DailyData.ViewedByPlayer);
}

void DailyQuestsTabViewModel::SpawnRewards() {
    _daysRoot->DestroyChildren();
    _dailyRewards.clear();
    std::span<const std::string> rewardIds = Service->DailyQuestRewardIDs();
    for (const std::string& id : rewardIds) {
        auto& day = _dayTemplate->CopyAs<DailyRewardViewModel>({.Parent = _daysRoot.Get(), .Injector = Services});
        _dailyRewards.emplace_back(day);
        // Taken after the row was added, so the first day is 1.
        day.Day = static_cast<int>(_dailyRewards.size());
        day.ID = id;
        day.Icon = IconPathOf(*Configs, id);
        day.IsLast = _dailyRewards.size() == rewardIds.size();
    }
}

void DailyQuestsTabViewModel::UpdateQuestViews() {
    auto isPaidFinal = [](const QuestPtr& quest) { return IsFinalDaily(*quest) && quest->Data->RewardReceived; };
    bool isTodayPaid = std::ranges::any_of(Quests(), isPaidFinal);
    // The service counts days from 0 and the strip from 1. If CurrentDailyDay is 2, days 1 and 2
    // are received, day 3 is today until its final quest is paid, and later days are default.
    int today = Service->CurrentDailyDay() + 1;
    for (const auto& view : _dailyRewards)
        view->SetState(view->Day == today, view->Day < today || (view->Day == today && isTodayPaid));
}

void DailyQuestsTabViewModel::OnUpdate() {
    if (!Quests().empty()) Timer = TimeUntil(Service->DailyUpdateTime());
}

void DailyQuestsTabViewModel::OpenHelpWindow() { Windows->ShowInstanceAsync<DailyHelpViewModel>().Forget(); }

}  // namespace game
