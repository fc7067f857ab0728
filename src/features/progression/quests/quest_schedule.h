#pragma once

#include "engine/time/date_time.h"

namespace game {

class DailyQuestProcessor;
class ITimeService;
class WeeklyQuestProcessor;
struct QuestLedger;

// When the daily and the weekly quests are renewed, by the device's local time.
class QuestSchedule {
public:
    QuestSchedule(QuestLedger& ledger, DailyQuestProcessor& daily, WeeklyQuestProcessor& weekly, ITimeService& time)
        : _ledger(ledger), _daily(daily), _weekly(weekly), _time(time) {}

    // The times of the next renewals.
    engine::DateTime DailyUpdateTime;
    engine::DateTime WeeklyUpdateTime;

    void SetConfigs();
    // Renews what is due.
    void UpdateTimers();
    // Does the same when the day has ended. Call it only while the quests are loaded.
    void Tick();
    void OnLevelChanged(int level);

private:
    void TryAddDailyQuests(int currentDay, engine::DateTime now);
    void TryAddWeeklyQuests(int currentDay, engine::DateTime now);
    void AdvanceStreak(int elapsedDays);
    engine::DateTime RenewalOn(int day) const;

    QuestLedger& _ledger;
    DailyQuestProcessor& _daily;
    WeeklyQuestProcessor& _weekly;
    const ITimeService& _time;
    int _dailyQuestPenalty = 0;     // how many days of the streak a missed day costs
    int _dailyQuestUpdateTime = 0;  // seconds after midnight
    int _weeklyUpdateDay = 0;       // 0 is Sunday
    bool _dailyTimersUpdateScheduled = false;
};

}  // namespace game
