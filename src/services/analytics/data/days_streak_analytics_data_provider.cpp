/*
 * Derives the streak from its starting day and the present day each time it is asked for or saved.
 */
#include "services/analytics/data/days_streak_analytics_data_provider.h"

#include "engine/json/record_json.h"
#include "engine/records/define.h"
#include "save/constants.h"
#include "save/timers/game_clock.h"

DEFINE_RECORD(game::DaysStreakData)

using namespace engine;

namespace game {

int DaysStreakAnalyticsDataProvider::GetCurrentDay() const {
    constexpr TimeSpan kUpdateTime{4 * TimeSpan::kTicksPerHour};
    return (_clock.LocalNow() - Constants::kTimeOrigin - kUpdateTime).Days();
}

const DaysStreakData& DaysStreakAnalyticsDataProvider::Recalculated() {
    int today = GetCurrentDay();
    // With StartingDay 10 and StreakLength 3, day 13 gives 13 < 13, so the streak grows to 4. Day
    // 14 starts again at 1. The sum has 64 bits so that large loaded values can't overflow.
    bool hasMissedADay = int64_t{_data.StartingDay} + _data.StreakLength < today;
    bool clockWasSetBack = _data.StartingDay > today;
    if (hasMissedADay || clockWasSetBack) _data.StartingDay = today;
    _data.StreakLength = today - _data.StartingDay + 1;
    return _data;
}

std::string DaysStreakAnalyticsDataProvider::GetData() { return ToJson(Recalculated()); }

void DaysStreakAnalyticsDataProvider::SetData(std::string_view jsonData) { _data = FromJson<DaysStreakData>(jsonData); }

}  // namespace game
