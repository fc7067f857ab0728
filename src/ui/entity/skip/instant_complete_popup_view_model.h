/*
 * Holds the properties and button commands of the window that ends a timer early. Construct
 * supplies the services, then one of the Init overloads starts the window with an entity, with an
 * entity and a list of costs, or with a bare timer. From then on OnUpdate writes the properties
 * that BOUND lists, and the button commands lead to Complete.
 */
#pragma once

#include <memory>
#include <string>

#include "engine/tasks/task.h"
#include "framework/rewards/reward_entry.h"
#include "framework/utils/time_info.h"
#include "services/analytics/currency_event_data.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/switchers/text_color_state.h"
#include "ui/view_models/view_model.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class CurrencyService;
class GameState;
class ICharacterLooks;
class ICommandsProcessor;
class IConfigManager;
class IEntitySearchService;
class IEventProvider;
class IToasts;
class IWallet;
class SkipTimerBySoftLiveOpsService;
struct InstantCompleteCommand;
struct IUpdatableEntity;

// One of the currencies with which a generator's rest can be ended.
struct CompletionCostViewModel : ViewModel {
    engine::Property<std::string> ResourceIcon{this};
    engine::Property<int> CurrentAmount{this};
    engine::Property<int> RequiredAmount{this};
    // Worked out from the two amounts when the row is filled.
    engine::Property<TextColorState> ColorState{this};

    BOUND(ResourceIcon, CurrentAmount, RequiredAmount, ColorState)
    RECORD_FROM(ViewModel, CompletionCostViewModel)
};

// The window that sells the end of a running timer. It closes by itself when the timer ends.
class InstantCompletePopupViewModel : public AnimatedWindowBase, public engine::IUpdated {
public:
    engine::Property<std::string> ItemIcon{this};  // of the timer's entity, if there is one
    engine::Property<TimeInfo> Time{this};
    // Grows from 0 to 1 as the time runs out.
    engine::Property<float> Progress{this};
    // Not only shown: CompleteButtonClick pays exactly this amount.
    engine::Property<int> CurrencyCount{this};
    engine::Property<std::string> CurrencyIcon{this};
    engine::Property<bool> IsFree{this};
    // Whether the event runs in which skips cost coins.
    engine::Property<bool> IsLiveOpsActive{this};
    // Written only while IsLiveOpsActive is true, and otherwise keeps its last value.
    engine::Property<engine::TimeSpan> LiveOpsTimer{this};
    // Then the list of costs is shown instead of the price.
    engine::Property<bool> IsGenerator{this};
    // Filled only by the Init that takes a list, in the order of that list.
    engine::ObservableList<CompletionCostViewModel> Costs;

    void Construct(ICommandsProcessor& commands, IWallet& wallet, IToasts& toasts, CurrencyService& currencies,
                   IConfigManager& configs, IEventProvider& events, IEntitySearchService& search,
                   SkipTimerBySoftLiveOpsService& skipEvent, GameState& state, const ICharacterLooks& looks);
    void Init(const EntityPtr& entity, CurrencyEventData analyticsData);
    // With isGenerator set, the skip event is ignored, even if it is active.
    void Init(const EntityPtr& entity, RewardEntries completionCurrencies, CurrencyEventData analyticsData,
              bool isGenerator);
    // For a timer that belongs to no entity: the window shows a general timer icon and doesn't
    // look at the board.
    void Init(std::shared_ptr<IUpdatableEntity> timer, CurrencyEventData analyticsData);
    // Empties both the rows and the price behind them, so CompleteForCurrencies does nothing until
    // a new list comes.
    void ClearCompletionCurrencies();

    engine::Task<> CompleteButtonClick();
    engine::Task<> FreeButtonClick();
    engine::Task<> CompleteForCurrencies();

    BOUND(ItemIcon, Time, Progress, CurrencyCount, CurrencyIcon, IsFree, IsLiveOpsActive, LiveOpsTimer, IsGenerator,
          Costs, CompleteButtonClick, FreeButtonClick, CompleteForCurrencies)
    RECORD_FROM(AnimatedWindowBase, InstantCompletePopupViewModel)

private:
    void OnUpdate() override;
    void Begin(EntityPtr entity, std::shared_ptr<IUpdatableEntity> timer, CurrencyEventData analyticsData);
    bool IsTimerRunning() const;
    // Each button command asks this first. It is false while the window closes, while a command is
    // under way and after the timer has ended, so a double click can't pay twice.
    bool TakesCommands() const { return !IsClosing && !_isCompleting && IsTimerRunning(); }
    // False only if the event is active but has no processor. OnUpdate then stops before the
    // price.
    bool FollowSkipEvent();
    engine::Task<> Complete(InstantCompleteCommand command);

    // The services aren't owned and are null until Construct has run.
    ICommandsProcessor* _commands = nullptr;
    IWallet* _wallet = nullptr;
    IToasts* _toasts = nullptr;
    CurrencyService* _currencies = nullptr;
    IConfigManager* _configs = nullptr;
    IEventProvider* _events = nullptr;
    IEntitySearchService* _search = nullptr;
    SkipTimerBySoftLiveOpsService* _skipEvent = nullptr;
    GameState* _state = nullptr;
    const ICharacterLooks* _looks = nullptr;

    // Null if the window was started with a bare timer.
    EntityPtr _entity;
    std::shared_ptr<IUpdatableEntity> _updatableComponent;
    CurrencyEventData _analyticsData;
    // What CompleteForCurrencies pays. It is emptied after a successful purchase, while the rows
    // in Costs stay.
    RewardEntries _completionCurrencies;
    std::string _currentProcessCompleteCurrency;  // the currency of the price that is shown
    // True from the start of Complete until its command has finished or thrown.
    bool _isCompleting = false;
};

}  // namespace game
