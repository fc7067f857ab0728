#pragma once

#include "save/store/i_save_data_provider.h"
#include "save/timers/game_clock.h"
#include "services/analytics/data/play_time_counter.h"
#include "services/analytics/dispatch/global_analytics_provider.h"

// Two sections with one value each. They are saved only if the framework's global analytics events are switched on.
namespace game {

class PlaytimeAnalyticsProvider final : public ISaveDataProvider, public GlobalAnalyticsProvider {
public:
    explicit PlaytimeAnalyticsProvider(IAnalyticsService& dispatcher) : GlobalAnalyticsProvider(dispatcher) {}

    void AppendParameters(AnalyticsParameters& dataToAppend) override {
        dataToAppend["playtime"] = static_cast<int>(Playtime());
    }

    // In seconds, for all runs together.
    float Playtime() { return _playtime += _counter.TakeUncounted(); }

    std::string_view Key() const override { return "ANALYTICS_Playtime"; }
    std::string GetData() override;
    void SetData(std::string_view jsonData) override;

private:
    float _playtime = 0;
    PlayTimeCounter _counter;
};

class TotalDaysAnalyticsProvider final : public ISaveDataProvider, public GlobalAnalyticsProvider {
public:
    TotalDaysAnalyticsProvider(IAnalyticsService& dispatcher, GameClock& clock)
        : GlobalAnalyticsProvider(dispatcher), _clock(clock) {}

    void AppendParameters(AnalyticsParameters& dataToAppend) override { dataToAppend["days"] = TotalDays(); }

    // The whole days since the installation.
    int TotalDays() const { return (_clock.Now() - _installDay).Days(); }

    std::string_view Key() const override { return "ANALYTICS_TotalDays"; }
    std::string GetData() override;
    void SetData(std::string_view jsonData) override;

private:
    GameClock& _clock;
    engine::DateTime _installDay = _clock.Now();
};

}  // namespace game
