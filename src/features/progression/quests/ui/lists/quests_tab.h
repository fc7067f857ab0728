#pragma once

#include <vector>

#include "engine/scene/template.h"
#include "engine/time/date_time.h"
#include "engine/time/time_span.h"
#include "features/progression/quests/quest.h"
#include "ui/view_models/view_model_behaviour.h"
#include "ui/widgets/tab_group.h"

namespace engine {
class Container;
class ScrollView;
}  // namespace engine

namespace game {

class DailyQuestViewModel;
class GameState;
class ITimeService;
class ITutorialHelper;
class IUiManager;
class QuestService;
class QuestsViewModel;
class UIAnimationsManager;

// A page of the quests window: a list of rows.
class QuestsTab : public ViewModelBehaviour, public ITabPanel {
public:
    void Construct(engine::Container& container, QuestService& quests, QuestsDataProvider& section,
                   IConfigManager& configs, ITimeService& time, IUiManager& windows, UIAnimationsManager& flights,
                   GameState& state, ITutorialHelper& hands);

    QuestsViewModel& Window() const;
    bool IsSelected() const { return _isSelected; }
    void SetState(bool isActive) override;
    bool HasRewards() const;
    // False when it was there.
    bool ScrollToTop() const;
    // At the button of what has that name.
    virtual void PointAt(const std::string& name);
    // While the page is looked at. Its rows stay where they are: his finger may be on its way to one.
    void ShowFinishedQuests();
    // Sends the first reward of a quest that has been claimed on its way.
    void ReceiveReward(const QuestConfig& quest) const;

    virtual const QuestList& Quests() const = 0;
    // Drops the rows once their quests have been replaced.
    virtual void CheckTimers();
    // After a claim.
    virtual void UpdateQuestViews() = 0;
    virtual void UpdateQuestProgress() {}
    virtual void WindowCloseHandler() {}

    RECORD_FROM(ViewModelBehaviour, QuestsTab, _window, _scrollView, _rowTemplate)

protected:
    virtual void OnSelection() = 0;

    DailyQuestViewModel& AddRow();
    // A row for each quest, unless there are rows. False when it has made none.
    bool SpawnQuests();
    // Rewards that wait go to the top, those that have been taken to the bottom.
    void SortQuests();
    // The "new" mark of these quests is gone for good.
    void MarkViewed(bool& isViewed);
    // Never below 0.
    engine::TimeSpan TimeUntil(engine::DateTime localTime) const;

    std::vector<engine::Ref<DailyQuestViewModel>> QuestViews;  // as they are shown
    engine::Container* Services = nullptr;
    QuestService* Service = nullptr;
    QuestsDataProvider* Section = nullptr;
    const IConfigManager* Configs = nullptr;
    IUiManager* Windows = nullptr;

private:
    void UpdateRows() const;

    engine::Ref<QuestsViewModel> _window;
    engine::Ref<engine::ScrollView> _scrollView;
    engine::TemplateRef _rowTemplate;
    const ITimeService* _time = nullptr;
    UIAnimationsManager* _flights = nullptr;
    GameState* _state = nullptr;
    ITutorialHelper* _hands = nullptr;
    bool _isSelected = false;
};

}  // namespace game
