#pragma once

#include "engine/records/describe.h"
#include "save/store/i_save_data_provider.h"

namespace game {

class GameClock;

struct DaysStreakData {
    int StartingDay = 0;
    int StreakLength = 1;
    RECORD(DaysStreakData, StartingDay, StreakLength)
};

// How many days in a row the player has played. A day runs from 04:00 to 04:00 by the local time.
class DaysStreakAnalyticsDataProvider final : public ISaveDataProvider {
public:
    explicit DaysStreakAnalyticsDataProvider(GameClock& clock) : _clock(clock) {}

    int GetDaysInARow() { return Recalculated().StreakLength; }
    int GetStartingDay() { return Recalculated().StartingDay; }
    int GetCurrentDay() const;

    std::string_view Key() const override { return "ANALYTICS_DaysStreak"; }
    std::string GetData() override;
    void SetData(std::string_view jsonData) override;

private:
    const DaysStreakData& Recalculated();

    GameClock& _clock;
    DaysStreakData _data;
};

}  // namespace game
