#pragma once

#include <vector>

#include "save/store/i_save_data_provider.h"
#include "save/timers/i_timer_service.h"

namespace game {

class IGlobalTime;

class TimerProxy final : public ITimerModel {
public:
    explicit TimerProxy(TimerModel model) : Model(std::move(model)) {}

    // What is saved.
    TimerModel Model;

    const std::string& TaskId() const override { return Model.TaskId; }
    const std::string& Source() const override { return Model.Source; }
    engine::DateTime StartDateTime() const override { return Model.StartDateTime; }
    engine::DateTime EndDateTime() const override { return Model.EndDateTime; }
    engine::TimeSpan BoostedPeriod() const override { return Model.BoostedPeriod; }
    engine::TimeSpan TimeLeft() const override { return Model.TimeLeft; }
    void SetTimeLeft(engine::TimeSpan timeLeft) override { Model.TimeLeft = timeLeft; }
};

class TimerService : public ITimerService, public ISaveDataProvider {
public:
    explicit TimerService(IGlobalTime& time) : _time(time) {}

    void SetupTimer(std::string taskId, std::string source, engine::TimeSpan delay) override;
    TimerProxy& GetTimer(std::string_view taskId) override;
    void DeleteTimer(std::string taskId) override;
    bool HasTimer(std::string_view taskId) const override;
    std::vector<const ITimerModel*> GetTimers() const override;
    void BoostTimer(std::string_view taskId, engine::TimeSpan boostPeriodToAdd) override;

    std::string_view Key() const override { return "TIMERS"; }
    std::string GetData() override;
    void SetData(std::string_view jsonData) override;

private:
    IGlobalTime& _time;
    std::vector<TimerProxy> _timers;
};

}  // namespace game
