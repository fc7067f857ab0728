#pragma once

#include <string>

#include "features/progression/quests/quest.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class GameState;
class IConfigManager;
class IHudCounters;
class QuestService;
class QuestsTab;
class RewardList;

// One quest in any tab of the quests window. Its template is windows/quests/row.
class DailyQuestViewModel final : public ViewModelBehaviour {
public:
    engine::Property<std::string> Icon{this};
    engine::Property<std::string> Name{this};
    engine::Property<std::string> Description{this};
    engine::Property<int> Progress{this};
    engine::Property<int> Target{this};
    engine::Property<float> Ratio{this};
    engine::Property<bool> IsInProgress{this};
    engine::Property<bool> IsFinished{this};  // finished, and its reward waits
    engine::Property<bool> IsRewardReceived{this};
    // The day's final quest shows the day of the streak in place of rewards.
    engine::Property<bool> IsCustomReward{this};
    engine::Property<std::string> CustomRewardValue{this};
    QuestPtr Quest;

    void Construct(QuestService& quests, GameState& state, IHudCounters& counters);
    void Init(QuestsTab& tab);
    void SetData(QuestPtr quest);
    void UpdateData();
    void Find();
    void TakeReward();

    BOUND(Icon, Name, Description, Progress, Target, Ratio, IsInProgress, IsFinished, IsRewardReceived, IsCustomReward,
          CustomRewardValue, Find, TakeReward)
    RECORD_FROM(ViewModelBehaviour, DailyQuestViewModel, _rewards)

private:
    engine::Ref<RewardList> _rewards;
    QuestService* _quests = nullptr;
    GameState* _state = nullptr;
    IHudCounters* _counters = nullptr;
    engine::Ref<QuestsTab> _tab;
};

}  // namespace game
