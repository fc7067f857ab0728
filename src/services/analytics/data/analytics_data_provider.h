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

// The key is the index of a waiting reward object, which is unique only on its own map.
using RewardSourceTable = engine::OrderedMap<int, RewardSourceData>;

struct AnalyticsData {
    RewardSourceTable RewardSources;  // those of the main level
    engine::OrderedMap<std::string, RewardSourceTable> RewardSourcesOfOtherLevels;
    // by the index of the entity that is being worked on
    engine::OrderedMap<int, std::string> WorkerAssignmentCombinations;
    engine::DateTime LastLaunch;  // the first one on the present day of play
    int PlayDay = 0;              // how many days the game was started on
    float Playtime = 0;
    int LaunchesToday = 0;
    int TotalWorkerCount = 0;
    int AvailableWorkerCount = 0;
    int UnlockedAreas = 0;
    int UnlockedAviaries = 0;
    engine::OrderedMap<std::string, std::string> AbGroups;  // as they were last sent
    RECORD(AnalyticsData, RewardSources, RewardSourcesOfOtherLevels, WorkerAssignmentCombinations, LastLaunch, PlayDay,
           Playtime, LaunchesToday, TotalWorkerCount, AvailableWorkerCount, UnlockedAreas, UnlockedAviaries, AbGroups)

    RewardSourceTable& RewardSourcesOf(std::string_view levelId);
    // Null when there is none.
    RewardSourceData* FindRewardSource(std::string_view levelId, int objectIndex);
};

// Counts play time, days of play and launches whenever the section is written or read.
class AnalyticsDataProvider final : public SectionProvider<AnalyticsData, "analytics_data"> {
public:
    AnalyticsDataProvider(engine::InScene<ITimeService> time, GameClock& clock) : _time(time), _clock(clock) {}

    // Updates the play time in the record, and creates the record if there is none.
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
