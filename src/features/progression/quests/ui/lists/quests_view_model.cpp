#include "features/progression/quests/ui/lists/quests_view_model.h"

#include <algorithm>

#include "controllers/i_ui_controller.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "features/progression/quests/quest_service.h"
#include "features/progression/quests/quest_system.h"
#include "features/progression/quests/ui/lists/daily_quest_button_view_model.h"
#include "features/progression/quests/ui/lists/quests_tab.h"

DEFINE_COMPONENT(game::QuestsViewModel)

namespace game {

using namespace engine;

namespace {

constexpr int kDailyTab = 0;
constexpr int kWeeklyTab = 1;
constexpr int kBootcampTab = 2;

}  // namespace

void QuestsViewModel::Construct(QuestService& quests, QuestSystem& system, QuestsDataProvider& section,
                                DailyQuestButtonViewModel& hudButton, IUIController& controller) {
    _quests = &quests;
    _section = &section;
    _hudButton = hudButton;
    _controller = &controller;
    system.QuestsStatusChanged.Add(*this, [this](const QuestList& changed) { OnQuestsStatusChanged(changed); });
}

// A new day may begin, or a quest be finished, while the window is open. After a claim the rows keep their order.
void QuestsViewModel::OnQuestsStatusChanged(const QuestList& changed) {
    if (!Owner().IsActive() || IsClosing) return;
    auto isNew = [](const QuestPtr& quest) { return quest->Data->Type != QuestType::Progress && !quest->IsFinished(); };
    auto isJustFinished = [](const QuestPtr& quest) {
        return quest->Data->Type != QuestType::Progress && quest->HasRewardWaiting();
    };
    if (std::ranges::any_of(changed, isNew)) return UpdateData();
    if (std::ranges::none_of(changed, isJustFinished)) return;
    for (const auto& tab : {_dailyTab, _weeklyTab, _bootcampTab}) {
        if (tab->IsSelected()) tab->ShowFinishedQuests();
    }
    UpdateMarkers();
}

void QuestsViewModel::UpdateData() {
    _weeklyTab->CheckTimers();
    _dailyTab->CheckTimers();
    IsDailyAvailable = !_quests->DailyQuests().empty();
    IsWeeklyAvailable = !_quests->WeeklyQuests().empty();
    IsBootcampAvailable = !_section->Data->BootcampData.FinalRewardReceived;

    if (!IsDailyAvailable && !IsWeeklyAvailable) {
        SelectTab(kBootcampTab);
    } else if (!_tabGroup->SelectedTab() || (!IsBootcampAvailable && _bootcampTab->IsSelected())) {
        SelectTab(kDailyTab);
    } else {
        _tabGroup->SelectedTab()->SetState(true);
    }
}

void QuestsViewModel::UpdateMarkers() {
    HasDailyRewards = _dailyTab->HasRewards();
    HasWeeklyRewards = _weeklyTab->HasRewards();
    HasBootcampRewards = _bootcampTab->HasRewards();
    _hudButton->UpdateDailyButtonData();
}

void QuestsViewModel::SelectTab(int index) { _tabGroup->SelectTab(index); }

void QuestsViewModel::PointAt(const QuestPrize& prize) {
    const bool isWeekly = prize.List == QuestType::Weekly, isBootcamp = prize.List == QuestType::Bootcamp;
    SelectTab(isWeekly ? kWeeklyTab : isBootcamp ? kBootcampTab : kDailyTab);
    (isWeekly ? _weeklyTab : isBootcamp ? _bootcampTab : _dailyTab)->PointAt(prize.Place);
}

void QuestsViewModel::Close() {
    if (IsClosing) return;
    AnimatedWindowBase::Close();
    for (const auto& tab : {_dailyTab, _weeklyTab, _bootcampTab}) tab->WindowCloseHandler();
}

void QuestsViewModel::CloseForReward() {
    _controller->OpenRewardObjectWindow().Forget();
    Close();
}

}  // namespace game
