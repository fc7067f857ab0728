#pragma once

#include "liveops/framework/base_live_ops_processor.h"

namespace game {

class AnalyticsService;
class CurrencyService;
class ICommandsProcessor;
class TimeCalculationService;

// An event that changes how timers behave, while it runs and the player is on one of its map levels.
class TimerLiveOpsProcessor : public BaseLiveOpsProcessor {
public:
    TimerLiveOpsProcessor(const LiveOpsConfig& config, const LiveOpsContext& context, AnalyticsService& analytics)
        : BaseLiveOpsProcessor(config, context), _analytics(analytics) {}

    void Init() override { UpdateState(); }
    void OnActivated() override;
    void OnLevelLoaded() override { UpdateState(); }
    bool CanBeShowedOnFinish() const override { return false; }
    void OnDeactivated() override;

private:
    virtual void ApplyEffect() = 0;
    virtual void ClearEffect() = 0;
    // Called once at the launch, when the effect is on already.
    virtual void OnEffectLaunched() {}

    void UpdateState();
    void SwitchEffect(bool isOn);
    void Report(std::string_view result, int secondsLeft);

    AnalyticsService& _analytics;
    bool _isEffectOn = false;
};

// Construction takes less time, including what is being built already.
class TimeReductionLiveOpsProcessor final
    : public LiveOpsProcessor<TimeReductionLiveOpsConfig, TimeReductionData, TimerLiveOpsProcessor> {
public:
    TimeReductionLiveOpsProcessor(const TimeReductionLiveOpsConfig& config, const LiveOpsContext& context,
                                  AnalyticsService& analytics, TimeCalculationService& times,
                                  ICommandsProcessor& commands)
        : LiveOpsProcessor(config, context, analytics), _times(times), _commands(commands) {}

private:
    void ApplyEffect() override;
    void ClearEffect() override;
    void OnEffectLaunched() override;

    TimeCalculationService& _times;
    ICommandsProcessor& _commands;
};

// Finishing a timer at once costs coins instead of gems.
class SkipTimerBySoftLiveOpsProcessor final
    : public LiveOpsProcessor<SkipTimerBySoftLiveOpsConfig, SkipBySoftData, TimerLiveOpsProcessor> {
public:
    SkipTimerBySoftLiveOpsProcessor(const SkipTimerBySoftLiveOpsConfig& config, const LiveOpsContext& context,
                                    AnalyticsService& analytics, CurrencyService& currencies)
        : LiveOpsProcessor(config, context, analytics), _currencies(currencies) {}

private:
    void ApplyEffect() override;
    void ClearEffect() override;

    CurrencyService& _currencies;
};

}  // namespace game
