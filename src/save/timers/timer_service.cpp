#include "save/timers/timer_service.h"

#include <algorithm>
#include <stdexcept>

#include "engine/json/record_json.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "save/timers/global_time.h"

DEFINE_RECORD(game::TimerModel)

using namespace engine;

namespace game {

void TimerService::SetupTimer(std::string taskId, std::string source, TimeSpan delay) {
    DeleteTimer(taskId);
    _timers.emplace_back(TimerModel{std::move(taskId), std::move(source), _time.Now(), _time.Now() + delay, {}, {}});
}

TimerProxy& TimerService::GetTimer(std::string_view taskId) {
    auto timer = std::ranges::find(_timers, taskId, &TimerProxy::TaskId);
    if (timer == _timers.end()) throw std::out_of_range(Format("Timer is not exist! Timer id: {0}", taskId));
    return *timer;
}

void TimerService::DeleteTimer(std::string taskId) {
    std::erase_if(_timers, [&](const TimerProxy& timer) { return timer.TaskId() == taskId; });
}

bool TimerService::HasTimer(std::string_view taskId) const {
    return std::ranges::find(_timers, taskId, &TimerProxy::TaskId) != _timers.end();
}

void TimerService::BoostTimer(std::string_view taskId, TimeSpan boostPeriodToAdd) {
    if (boostPeriodToAdd < TimeSpan()) throw std::invalid_argument("Boosted period is negative");
    if (!HasTimer(taskId)) throw std::out_of_range(Format("There is no timer to boost! Timer id: {0}", taskId));
    GetTimer(taskId).Model.BoostedPeriod += boostPeriodToAdd;
}

std::vector<const ITimerModel*> TimerService::GetTimers() const {
    std::vector<const ITimerModel*> timers;
    for (const TimerProxy& timer : _timers) timers.push_back(&timer);
    return timers;
}

std::string TimerService::GetData() {
    std::vector<TimerModel> models;
    for (const TimerProxy& timer : _timers) models.push_back(timer.Model);
    return ToJson(models);
}

void TimerService::SetData(std::string_view jsonData) {
    auto models = FromJson<std::vector<TimerModel>>(jsonData);
    _timers = std::vector<TimerProxy>(models.begin(), models.end());
    for (TimerProxy& timer : _timers) timer.SetTimeLeft(std::max(timer.EndDateTime() - _time.Now(), TimeSpan()));
}

}  // namespace game
