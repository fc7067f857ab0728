#pragma once

#include <string>

#include "features/progression/quests/ui/lists/quests_tab.h"
#include "ui/windows/animated_window_base.h"

namespace game {

// One day in the strip of the streak.
class DailyRewardViewModel final : public ViewModelBehaviour {
public:
    engine::Property<int> Day{this};  // from 1
    engine::Property<std::string> ID{this};
    engine::Property<std::string> Icon{this};
    engine::Property<bool> IsToday{this};  // and its reward hasn't been received
    engine::Property<bool> IsReceived{this};
    engine::Property<bool> IsDefault{this};
    engine::Property<bool> IsLast{this};

    void SetState(bool isToday, bool isReceived);

    BOUND(Day, ID, Icon, IsToday, IsReceived, IsDefault, IsLast)
    RECORD_FROM(ViewModelBehaviour, DailyRewardViewModel)
};

class DailyHelpViewModel final : public AnimatedWindowBase {
    RECORD_FROM(AnimatedWindowBase, DailyHelpViewModel)
};

// Today's quests, the time that is left for them, and the streak.
class DailyQuestsTabViewModel final : public QuestsTab, public engine::IUpdated {
public:
    engine::Property<engine::TimeSpan> Timer{this};

    const QuestList& Quests() const override;
    void UpdateQuestViews() override;
    void OpenHelpWindow();
    void OnUpdate() override;

    BOUND(Timer, OpenHelpWindow)
    RECORD_FROM(QuestsTab, DailyQuestsTabViewModel, _dayTemplate, _daysRoot)

private:
    void OnSelection() override;
    void SpawnRewards();

    engine::TemplateRef _dayTemplate;
    engine::Ref<engine::Object> _daysRoot;
    std::vector<engine::Ref<DailyRewardViewModel>> _dailyRewards;
};

}  // namespace game
