#pragma once

#include <string>

#include "features/progression/quests/quest.h"
#include "ui/hud/game_ui_initializer.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IAppRouter;
class QuestService;
class QuestSystem;

// The HUD's way to the quests window.
class DailyQuestButtonViewModel final : public ViewModelBehaviour, public IGameUIInitializable {
public:
    // The final quest of the day isn't counted.
    engine::Property<int> DailyProgress{this};
    engine::Property<int> DailyTarget{this};
    engine::Property<std::string> ProgressText{this};
    engine::Property<float> Ratio{this};
    engine::Property<bool> HasDaily{this};
    engine::Property<bool> HasAnyRewards{this};
    engine::Property<bool> HasNewQuests{this};
    engine::Property<bool> HasRewardsMarker{this};  // hidden while the marker of new quests is shown

    void Construct(IAppRouter& router, QuestService& quests, QuestSystem& system, QuestsDataProvider& section);
    void Init() override { UpdateDailyButtonData(); }
    void UpdateDailyButtonData();
    void OpenDailyQuest();

    BOUND(DailyProgress, DailyTarget, ProgressText, Ratio, HasDaily, HasAnyRewards, HasNewQuests, HasRewardsMarker,
          OpenDailyQuest)
    RECORD_FROM(ViewModelBehaviour, DailyQuestButtonViewModel)

private:
    IAppRouter* _router = nullptr;
    QuestService* _quests = nullptr;
    const QuestsDataProvider* _section = nullptr;
};

}  // namespace game
