/*
 * Keeps one saved record up to date whenever its section is read or written. UpdatePlayDay calls
 * Updated first, so the record exists and its play time is current before the dates are compared.
 * Only SetData counts as a launch.
 */
#include "services/analytics/data/analytics_data_provider.h"

#include "engine/records/define.h"
#include "save/constants.h"
#include "save/timers/game_clock.h"
#include "services/analytics/currency_event_data.h"
#include "simulation/time/i_time_service.h"

DEFINE_RECORD(game::CurrencyEventData)
DEFINE_RECORD(game::ItemFlowEventData)
DEFINE_RECORD(game::RewardEntrySourceData)
DEFINE_RECORD(game::RewardSourceData)
DEFINE_RECORD(game::AnalyticsData)

using namespace engine;

namespace game {

RewardSourceTable& AnalyticsData::RewardSourcesOf(std::string_view levelId) {
    return levelId == Constants::kMainMap ? RewardSources : RewardSourcesOfOtherLevels[levelId];
}

RewardSourceData* AnalyticsData::FindRewardSource(std::string_view levelId, int objectIndex) {
    RewardSourceData* source = RewardSourcesOf(levelId).Find(objectIndex);
    // Older saves have the sources of all levels in the table of the main level.
    return source ? source : RewardSources.Find(objectIndex);
}

AnalyticsData& AnalyticsDataProvider::Updated() {
    // LaunchesToday starts at 0 here, because UpdatePlayDay adds the launch itself.
    if (!Data) Data = AnalyticsData{.LastLaunch = Now(), .PlayDay = 1};
    Data->Playtime += _playTime.TakeUncounted();
    return *Data;
}

std::string AnalyticsDataProvider::GetData() {
    UpdatePlayDay(false);
    return SectionProvider::GetData();
}

void AnalyticsDataProvider::SetData(std::string_view jsonData) {
    // The time before this call must not be added to the loaded record.
    Updated();
    SectionProvider::SetData(jsonData);
    UpdatePlayDay(true);
}

// Uses the local clock as long as the scene has no time service.
DateTime AnalyticsDataProvider::Now() const {
    ITimeService* time = _time.Get();
    return time ? time->Current() : _clock.Now();
}

void AnalyticsDataProvider::UpdatePlayDay(bool isLaunch) {
    AnalyticsData& data = Updated();
    DateTime now = Now();
    if (now.Date() == data.LastLaunch.Date()) {
        if (isLaunch) ++data.LaunchesToday;
        return;
    }
    // A save after midnight also gets here, so a long session starts a new day without a launch.
    // Skipped days don't count: with PlayDay 4 on 3 May, the next start on 5 May gives 5.
    data.LaunchesToday = 1;
    data.LastLaunch = now;
    ++data.PlayDay;
}

}  // namespace game
