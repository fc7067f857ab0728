/*
 * Turns the effects of timer events on and off and reports their start and stop. Activation and
 * deactivation switch without a condition, while Init and each level load go through UpdateState,
 * which switches only if the wanted state differs from _isEffectOn. The effects themselves are
 * overrides in the time and currency services, set and cleared in pairs.
 */
#include "liveops/framework/timers/timer_live_ops_processors.h"

#include "economy/currencies/currency_service.h"
#include "economy/currencies/time_calculation_service.h"
#include "framework/commands/i_commands_processor.h"
#include "liveops/framework/timers/reduce_launched_stubs_time_command.h"
#include "services/analytics/analytics_service.h"

namespace game {

void TimerLiveOpsProcessor::OnActivated() {
    SwitchEffect(true);
    // Must follow SwitchEffect: the launch command asks the same time service for completion
    // times, so the override has to be in place.
    OnEffectLaunched();
    Report("start", GetRemainingTime());
}

void TimerLiveOpsProcessor::OnDeactivated() {
    SwitchEffect(false);
    Report("stop", 0);
}

void TimerLiveOpsProcessor::UpdateState() {
    // An event that already runs gets its effect back here after Init, without a second launch
    // hook or start report.
    bool isDue = IsRunning() && IsCurrentMapValid();
    if (isDue != _isEffectOn) SwitchEffect(isDue);
}

void TimerLiveOpsProcessor::SwitchEffect(bool isOn) {
    _isEffectOn = isOn;
    isOn ? ApplyEffect() : ClearEffect();
}

void TimerLiveOpsProcessor::Report(std::string_view result, int secondsLeft) {
    _analytics.SendLiveOpsEvent(Id(), result, GetLaunchSource(), secondsLeft, Data().CurrentLaunchTime);
}

void TimeReductionLiveOpsProcessor::ApplyEffect() { _times.OverrideReductionModifier(Config().ReductionModifier); }

void TimeReductionLiveOpsProcessor::ClearEffect() { _times.ClearReductionOverride(); }

// Nobody waits for the command, so activation goes on without its result.
void TimeReductionLiveOpsProcessor::OnEffectLaunched() { _commands.Execute(ReduceLaunchedStubsTimeCommand{}).Forget(); }

void SkipTimerBySoftLiveOpsProcessor::ApplyEffect() {
    _currencies.OverrideSkipCurrency(Constants::kSoftCurrencyId);
    _currencies.OverrideCompletionPriceModifier(Config().PriceRatio);
}

void SkipTimerBySoftLiveOpsProcessor::ClearEffect() {
    _currencies.ClearSkipCurrencyOverride();
    _currencies.ClearCompletionPriceModifierOverride();
}

}  // namespace game
