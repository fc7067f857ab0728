#pragma once

#include <array>

#include "features/progression/quests/quest.h"
#include "features/progression/quests/quest_prize.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class DailyQuestButtonViewModel;
class IUIController;
class QuestService;
class QuestSystem;
class QuestsTab;
class TabGroup;

// The daily, the weekly and the bootcamp quests, each on its tab.
class QuestsViewModel final : public AnimatedWindowBase {
public:
    engine::Property<bool> IsDailyAvailable{this};
    engine::Property<bool> IsWeeklyAvailable{this};
    engine::Property<bool> IsBootcampAvailable{this};
    engine::Property<bool> HasDailyRewards{this};
    engine::Property<bool> HasWeeklyRewards{this};
    engine::Property<bool> HasBootcampRewards{this};

    void Construct(QuestService& quests, QuestSystem& system, QuestsDataProvider& section,
                   DailyQuestButtonViewModel& hudButton, IUIController& controller);
    // Called at each opening.
    void UpdateData();
    void UpdateMarkers();
    // 0 daily, 1 weekly, 2 bootcamp.
    void SelectTab(int index);
    void PointAt(const QuestPrize& prize);
    void Close() override;
    // Closes, so that the window of the newest reward object can open.
    void CloseForReward();

    BOUND(IsDailyAvailable, IsWeeklyAvailable, IsBootcampAvailable, HasDailyRewards, HasWeeklyRewards,
          HasBootcampRewards)
    RECORD_FROM(AnimatedWindowBase, QuestsViewModel, _tabGroup, _dailyTab, _weeklyTab, _bootcampTab)

private:
    void OnQuestsStatusChanged(const QuestList& changed);

    engine::Ref<TabGroup> _tabGroup;
    engine::Ref<QuestsTab> _dailyTab;
    engine::Ref<QuestsTab> _weeklyTab;
    engine::Ref<QuestsTab> _bootcampTab;
    const QuestService* _quests = nullptr;
    const QuestsDataProvider* _section = nullptr;
    engine::Ref<DailyQuestButtonViewModel> _hudButton;
    IUIController* _controller = nullptr;
};

}  // namespace game
