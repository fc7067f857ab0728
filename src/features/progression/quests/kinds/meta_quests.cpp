#include <algorithm>
#include <set>

#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "features/progression/quests/quest_service.h"
#include "framework/events/catalogue/quest_events.h"
#include "services/analytics/data/days_streak_analytics_data_provider.h"

namespace game {

using namespace engine;

namespace {

class CompleteProgressQuestsQuest final : public Quest {
public:
    using Quest::Quest;

private:
    QuestLead AtHand() const override {
        return LeadOfFirstOpen(Context.Quests->ProgressQuests(), [](const Quest& quest) {
            return !dynamic_cast<const CompleteProgressQuestsQuest*>(&quest);
        });
    }

    // At the end of a story quest the event is raised twice, and a third time if the quest was complete from the start.
    // It counts once, when the reward has been paid.
    void Subscribe() override {
        Listen<QuestStatusChangedEvent>([this](const Quest& quest) {
            AddProgress(&quest != this && quest.Data->Type == QuestType::Progress && quest.IsFinished() &&
                        quest.Data->RewardReceived && _counted.insert(quest.Data->ID).second);
        });
    }

    std::set<std::string> _counted;
};
QUEST_KIND(CompleteProgressQuestsQuest)

// Counts how many days in a row the player has come since he got this quest. When he misses a day, the count falls.
class PlayForDaysQuest final : public Quest, public IManualUpdatableQuest {
public:
    using Quest::Quest;

    void UpdateProgress() override {
        int days = Context.Streak->GetDaysInARow() - std::max(0, _startingDay - Context.Streak->GetStartingDay());
        if (days < Progress()) return RemoveProgress(Progress() - days);
        AddProgress(days - Progress());
    }

private:
    QuestLead AtHand() const override {
        constexpr float kADay = 24 * 3600;
        return QuestLead(QuestHelp::DaysInARow).After(kADay);
    }

    void Subscribe() override {
        const Json* saved = Data->CustomData.Find("StartingDay");
        _startingDay = saved && saved->IsInteger() ? static_cast<int>(saved->AsInteger()) : 0;
        if (_startingDay == 0) _startingDay = Context.Streak->GetCurrentDay();
        Data->CustomData = Json::Object{{"StartingDay", _startingDay}};
    }

    int _startingDay = 0;
};
QUEST_KIND(PlayForDaysQuest)

}  // namespace

}  // namespace game
