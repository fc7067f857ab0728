#pragma once

#include "engine/records/describe.h"
#include "save/store/i_save_data_provider.h"

namespace game {

struct DaysStreakData {
    int StartingDay = 0;
    int StreakLength = 1;
    RECORD(DaysStreakData, StartingDay, StreakLength)
};

// How many days in a row the player has played. A day runs from 04:00 to 04:00 on the device's clock.
class DaysStreakAnalyticsDataProvider final : public ISaveDataProvider {
public:
    int GetDaysInARow() { return Recalculated().StreakLength; }
    int GetStartingDay() { return Recalculated().StartingDay; }
    int GetCurrentDay() const;

    std::string_view Key() const override { return "ANALYTICS_DaysStreak"; }
    std::string GetData() override;
    void SetData(std::string_view jsonData) override;

private:
    const DaysStreakData& Recalculated();

    DaysStreakData _data;
};

}  // namespace game
