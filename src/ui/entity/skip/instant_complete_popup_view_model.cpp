/*
 * Runs the window in which a player ends a timer early, for a price or for nothing. Each Init
 * stores its timer through Begin, which calls OnUpdate; from then on OnUpdate refreshes time,
 * progress and price, and closes the window once the timer no longer runs. The three click methods
 * first ask TakesCommands, then check that the player can pay or that the end is free, and hand an
 * InstantCompleteCommand to Complete. Complete executes it and closes the window, while
 * _isCompleting keeps further clicks out.
 */
#include "ui/entity/skip/instant_complete_popup_view_model.h"

#include "board/entities/entity_lists.h"
#include "board/entities/instant_complete_command.h"
#include "economy/currencies/currency_service.h"
#include "engine/log/log.h"
#include "engine/math/interpolate.h"
#include "engine/scene/define_component.h"
#include "features/buildings/decorating/i_character_looks.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_provider.h"
#include "liveops/framework/timers/ui/timer_live_ops_services.h"
#include "map/search/i_entity_search_service.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "ui/hud/toasts/i_toasts.h"
#include "ui/view_models/icon_path.h"

DEFINE_VIEW_MODEL(game::CompletionCostViewModel)
DEFINE_COMPONENT(game::InstantCompletePopupViewModel)

namespace game {

using namespace engine;

// Has to run before any Init, because the other methods use these pointers without a check.
void InstantCompletePopupViewModel::Construct(ICommandsProcessor& commands, IWallet& wallet, IToasts& toasts,
                                              CurrencyService& currencies, IConfigManager& configs,
                                              IEventProvider& events, IEntitySearchService& search,
                                              SkipTimerBySoftLiveOpsService& skipEvent, GameState& state,
                                              const ICharacterLooks& looks) {
    _commands = &commands;
    _wallet = &wallet;
    _toasts = &toasts;
    _currencies = &currencies;
    _configs = &configs;
    _events = &events;
    _search = &search;
    _skipEvent = &skipEvent;
    _state = &state;
    _looks = &looks;
}

void InstantCompletePopupViewModel::Init(const EntityPtr& entity, CurrencyEventData analyticsData) {
    IsGenerator = false;
    // The shared pointer points to the component but shares the ownership of the entity, so the
    // window keeps the entity alive. If the entity has no such component the pointer is null, and
    // Begin closes the window at once.
    Begin(entity, {entity, entity->Find<IUpdatableEntity>()}, std::move(analyticsData));
}

void InstantCompletePopupViewModel::Init(const EntityPtr& entity, RewardEntries completionCurrencies,
                                         CurrencyEventData analyticsData, bool isGenerator) {
    IsGenerator = isGenerator;
    // Without this, the rows of an earlier Init would stay in front of the new ones.
    ClearCompletionCurrencies();
    _completionCurrencies = std::move(completionCurrencies);
    for (const RewardEntry& currency : _completionCurrencies) {
        CompletionCostViewModel& cost = Costs.Add();
        cost.ResourceIcon = IconPathOf(*_configs, currency.ResourceID);
        // The rows are filled once and OnUpdate doesn't touch them. CompleteForCurrencies asks the
        // wallet again before it pays.
        cost.CurrentAmount = _wallet->GetCurrencyAmount(currency.ResourceID);
        cost.RequiredAmount = currency.Amount;
        cost.ColorState = GetColorState(cost.CurrentAmount, currency.Amount);
    }
    Begin(entity, {entity, entity->Find<IUpdatableEntity>()}, std::move(analyticsData));
}

void InstantCompletePopupViewModel::Init(std::shared_ptr<IUpdatableEntity> timer, CurrencyEventData analyticsData) {
    IsGenerator = false;
    Begin(nullptr, std::move(timer), std::move(analyticsData));
}

// The callers set IsGenerator before this, because the OnUpdate at the end already reads it. That
// call fills the window without waiting for the next update.
void InstantCompletePopupViewModel::Begin(EntityPtr entity, std::shared_ptr<IUpdatableEntity> timer,
                                          CurrencyEventData analyticsData) {
    // The icon has to be taken before the entity is moved into its field.
    ItemIcon = entity ? _looks->IconOf(*entity->Config) : "ui/timer";
    _entity = std::move(entity);
    _updatableComponent = std::move(timer);
    _analyticsData = std::move(analyticsData);
    OnUpdate();
}

void InstantCompletePopupViewModel::ClearCompletionCurrencies() {
    Costs.Clear();
    _completionCurrencies.clear();
}

bool InstantCompletePopupViewModel::IsTimerRunning() const {
    // An entity's timer counts only while the entity is on the board. A timer that came without an
    // entity needs only to be active.
    return _updatableComponent && _updatableComponent->IsActive && (!_entity || IsOnBoard(*_state, _entity));
}

void InstantCompletePopupViewModel::OnUpdate() {
    if (IsClosing) return;
    if (!IsTimerRunning()) return Close();
    const IUpdatableEntity& timer = *_updatableComponent;
    Time.SetAndNotify({TimeSpan::FromSeconds(timer.TotalTime), TimeSpan::FromSeconds(timer.TimeLeft)});
    // The range runs backwards, from the total time to 0, so the bar grows: with 60 seconds in
    // total and 15 left it is at 0.75.
    Progress = InverseLerp(timer.TotalTime, 0.f, timer.TimeLeft);
    // Without a processor for the active event, the price, its icon and IsFree keep their last
    // values.
    if (!FollowSkipEvent()) return;

    CurrencyCount = _currencies->GetProcessCompletePrice(Time->TimeLeft.TotalSeconds(), true);
    // The icon is looked up only when the currency changes. CompleteButtonClick compares with the
    // same field to learn whether the player has seen the current currency.
    if (_currentProcessCompleteCurrency != _currencies->ProcessCompleteCurrency) {
        _currentProcessCompleteCurrency = _currencies->ProcessCompleteCurrency;
        CurrencyIcon = IconPathOf(*_configs, _currentProcessCompleteCurrency);
    }
    // The limit itself is still free, which agrees with the test in FreeButtonClick.
    IsFree = Time->TimeLeft <= _currencies->ProcessCompleteFreeTime;
}

bool InstantCompletePopupViewModel::FollowSkipEvent() {
    IsLiveOpsActive = !*IsGenerator && _skipEvent->IsActive();  // a generator's currencies don't change
    if (!IsLiveOpsActive) return true;
    const auto* processor = _skipEvent->GetActiveProcessor();
    if (!processor) {
        LogError("No active processor");
        return false;
    }
    LiveOpsTimer = processor->TimeLeft();
    return true;
}

// Pays the price that is on the screen. If the wallet doesn't hold enough, the window stays open
// and the player gets a toast.
Task<> InstantCompletePopupViewModel::CompleteButtonClick() {
    if (!TakesCommands()) return DoneTask();
    const std::string currency = _currencies->ProcessCompleteCurrency;
    if (currency != _currentProcessCompleteCurrency) {
        // The currency has changed, so the player must see the new price before he pays.
        OnUpdate();
    } else if (_wallet->HasEnough(currency, CurrencyCount)) {
        return Complete({_updatableComponent.get(), _analyticsData, {currency}, {*CurrencyCount}});
    } else {
        _events->Trigger<NotEnoughResourcesEvent>(currency);
        _toasts->ShowNotEnoughResourcesBubble(currency, true);
    }
    return DoneTask();
}

Task<> InstantCompletePopupViewModel::FreeButtonClick() {
    // The time is tested here too, so a call that comes too early does nothing. The command then
    // carries no currency and no amount.
    if (!TakesCommands() || Time->TimeLeft > _currencies->ProcessCompleteFreeTime) return DoneTask();
    return Complete({_updatableComponent.get(), _analyticsData});
}

// All currencies of the list are paid together, so a single lacking one stops the purchase. With a
// price of 5 and 3 and a wallet of 5 and 2, nothing is executed and the window closes.
Task<> InstantCompletePopupViewModel::CompleteForCurrencies() {
    if (!TakesCommands() || _completionCurrencies.empty()) co_return;
    InstantCompleteCommand command{_updatableComponent.get(), _analyticsData, {}, {}};
    std::string missing;
    for (const RewardEntry& currency : _completionCurrencies) {
        // The two lists of the command run in parallel: the amount at an index belongs to the
        // currency at the same index.
        command.CurrencyId.push_back(currency.ResourceID);
        command.CurrencyAmount.push_back(currency.Amount);
        if (!_wallet->HasEnough(currency.ResourceID, currency.Amount)) missing = currency.ResourceID;
    }
    if (!missing.empty()) {
        Close();
        _events->Trigger<NotEnoughResourcesEvent>(missing);
        _search->SearchEntity(command.CurrencyId.front());
        co_return;
    }
    Ref<InstantCompletePopupViewModel> self = this;
    co_await Complete(std::move(command));
    if (self) _completionCurrencies.clear();  // only now, because the tiles are still seen while the window closes
}

Task<> InstantCompletePopupViewModel::Complete(InstantCompleteCommand command) {
    // The window may be destroyed while the command runs, so after the wait its members are
    // touched only if this reference still holds.
    Ref<InstantCompletePopupViewModel> self = this;
    // Set before the wait, so that a second click can't start another command.
    _isCompleting = true;
    try {
        co_await _commands->Execute(std::move(command));
    } catch (...) {
        // After a failure the window stays open and its buttons work again, while the caller still
        // gets the exception.
        if (self) _isCompleting = false;
        throw;
    }
    if (!self) co_return;
    _isCompleting = false;
    Close();
}

}  // namespace game
