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
    // False when the list was at its top already.
    bool ScrollToTop() const;
    // Shows a hand at the button of the reward with this name.
    virtual void PointAt(const std::string& name);
    // Updates the page while the player looks at it. The rows keep their order, because his finger may be on its way to
    // one.
    void ShowFinishedQuests();
    // Lets the first reward of a claimed quest fly to its counter.
    void ReceiveReward(const QuestConfig& quest) const;

    virtual const QuestList& Quests() const = 0;
    // Removes the rows when their quests have been replaced.
    virtual void CheckTimers();
    // Called after a reward was claimed.
    virtual void UpdateQuestViews() = 0;
    virtual void UpdateQuestProgress() {}
    virtual void WindowCloseHandler() {}

    RECORD_FROM(ViewModelBehaviour, QuestsTab, _window, _scrollView, _rowTemplate)

protected:
    virtual void OnSelection() = 0;

    DailyQuestViewModel& AddRow();
    // Creates a row for each quest, unless there are rows already. False when it has created none.
    bool SpawnQuests();
    // Puts rows whose reward waits at the top, and those whose reward was taken at the bottom.
    void SortQuests();
    // Removes the "new" mark of these quests for good.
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
