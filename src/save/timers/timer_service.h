#pragma once

#include <vector>

#include "save/store/i_save_data_provider.h"
#include "save/timers/i_timer_service.h"

namespace game {

class IGlobalTime;

class TimerService : public ITimerService, public ISaveDataProvider {
public:
    explicit TimerService(IGlobalTime& time) : _time(time) {}

    void SetupTimer(std::string taskId, std::string source, engine::TimeSpan delay) override;
    TimerModel& GetTimer(std::string_view taskId) override;
    void DeleteTimer(std::string taskId) override;
    bool HasTimer(std::string_view taskId) const override;
    std::span<const TimerModel> GetTimers() const override { return _timers; }
    void BoostTimer(std::string_view taskId, engine::TimeSpan boostPeriodToAdd) override;

    std::string_view Key() const override { return "TIMERS"; }
    std::string GetData() override;
    void SetData(std::string_view jsonData) override;

private:
    IGlobalTime& _time;
    std::vector<TimerModel> _timers;
};

}  // namespace game
