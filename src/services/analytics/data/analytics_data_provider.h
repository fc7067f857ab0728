#pragma once

#include <string>

#include "engine/collections/ordered_map.h"
#include "engine/time/date_time.h"
#include "save/store/section_provider.h"
#include "services/analytics/data/play_time_counter.h"
#include "services/analytics/reward_source_data.h"

namespace game {

class GameClock;
class ITimeService;

// By the index of a waiting reward object, which is unique only within its level.
using RewardSourceTable = engine::OrderedMap<int, RewardSourceData>;

struct AnalyticsData {
    RewardSourceTable RewardSources;  // of the main level
    engine::OrderedMap<std::string, RewardSourceTable> RewardSourcesOfOtherLevels;
    engine::OrderedMap<int, std::string> WorkerAssignmentCombinations;  // by the index of the entity at work
    engine::DateTime LastLaunch;                                        // the first one of the current play day
    int PlayDay = 0;                                                    // calendar days with a launch
    float Playtime = 0;
    int LaunchesToday = 0;
    int TotalWorkerCount = 0;
    int AvailableWorkerCount = 0;
    int UnlockedAreas = 0;
    int UnlockedAviaries = 0;
    engine::OrderedMap<std::string, std::string> AbGroups;  // as last reported
    RECORD(AnalyticsData, RewardSources, RewardSourcesOfOtherLevels, WorkerAssignmentCombinations, LastLaunch, PlayDay,
           Playtime, LaunchesToday, TotalWorkerCount, AvailableWorkerCount, UnlockedAreas, UnlockedAviaries, AbGroups)

    RewardSourceTable& RewardSourcesOf(std::string_view levelId);
    // Null when there is none.
    RewardSourceData* FindRewardSource(std::string_view levelId, int objectIndex);
};

// Counts play time, play days and launches as the section is written and read.
class AnalyticsDataProvider final : public SectionProvider<AnalyticsData, "analytics_data"> {
public:
    AnalyticsDataProvider(engine::InScene<ITimeService> time, GameClock& clock) : _time(time), _clock(clock) {}

    // The record with its play time up to date; made when there is none.
    AnalyticsData& Updated();

    std::string GetData() override;
    void SetData(std::string_view jsonData) override;

private:
    engine::DateTime Now() const;
    void UpdatePlayDay(bool isLaunch);

    engine::InScene<ITimeService> _time;
    GameClock& _clock;
    PlayTimeCounter _playTime;
};

}  // namespace game
