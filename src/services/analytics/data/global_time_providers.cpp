/*
 * Saves and loads two single values, the play time and the day of installation.
 */
#include "services/analytics/data/global_time_providers.h"

#include "engine/json/record_json.h"
#include "engine/records/define.h"

using namespace engine;

namespace game {

std::string PlaytimeAnalyticsProvider::GetData() { return ToJson(Playtime()); }

void PlaytimeAnalyticsProvider::SetData(std::string_view jsonData) {
    // Drops the time from before loading, which would otherwise be added to the loaded value.
    _counter.TakeUncounted();
    _playtime = FromJson<float>(jsonData);
}

std::string TotalDaysAnalyticsProvider::GetData() { return ToJson(_installDay); }

void TotalDaysAnalyticsProvider::SetData(std::string_view jsonData) {
    // Without a date in the section, the day set at construction stays.
    _installDay = FromJson<std::optional<DateTime>>(jsonData).value_or(_installDay);
}

}  // namespace game
