#include "features/progression/quests/quest_schedule.h"

#include <algorithm>

#include "features/progression/quests/processors/periodic_quest_processors.h"
#include "framework/utils/date_helper.h"
#include "save/config/world/quest_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/time/i_time_service.h"

namespace game {

using namespace engine;

namespace {

constexpr int kWeekDayCount = 7;

}  // namespace

void QuestSchedule::SetConfigs() {
    _dailyQuestPenalty = _ledger.MetaInt(Constants::kQuestLosePenaltyKey);
    _dailyQuestUpdateTime = _ledger.MetaInt(Constants::kQuestUpdateTimeKey);
    _weeklyUpdateDay = _ledger.MetaInt(Constants::kQuestWeeklyUpdateDayKey);
}

void QuestSchedule::UpdateTimers() {
    DateTime now = _time.CurrentLocal();
    int currentDay = ITimeService::DaySinceOrigin(now);
    if (_ledger.PlayerLevel() >= _daily.MinPlayerLevel()) TryAddDailyQuests(currentDay, now);
    if (_ledger.PlayerLevel() >= _weekly.MinPlayerLevel()) TryAddWeeklyQuests(currentDay, now);
}

void QuestSchedule::Tick() {
    if (!_dailyTimersUpdateScheduled || _time.CurrentLocal() <= DailyUpdateTime) return;
    _dailyTimersUpdateScheduled = false;
    UpdateTimers();
}

void QuestSchedule::OnLevelChanged(int level) {
    if (level == _daily.MinPlayerLevel() || level == _weekly.MinPlayerLevel()) UpdateTimers();
}

void QuestSchedule::TryAddDailyQuests(int currentDay, DateTime now) {
    DailyQuestData& saved = _ledger.Saved().DailyData;
    // The quests' day begins at the update time.
    int questDay = currentDay - (now < DateHelper::SecondsToDate(_dailyQuestUpdateTime, now) ? 1 : 0);
    if (questDay > saved.UpdateDay) {
        AdvanceStreak(questDay - saved.UpdateDay);
        _daily.AddQuests();
        saved.UpdateDay = questDay;
    }
    DailyUpdateTime = RenewalOn(saved.UpdateDay + 1);
    _dailyTimersUpdateScheduled = true;
}

void QuestSchedule::AdvanceStreak(int elapsedDays) {
    int& day = _ledger.Saved().DailyData.CurrentDay;
    auto isPaid = [](const QuestPtr& quest) { return quest->Data->RewardReceived; };
    if (elapsedDays > 1 || !std::ranges::all_of(_daily.ActiveQuests, isPaid)) {
        day = std::max(0, day - _dailyQuestPenalty);
    } else if (++day >= std::ssize(_daily.DailyQuestRewardIDs)) {
        day = 0;
    }
}

void QuestSchedule::TryAddWeeklyQuests(int currentDay, DateTime now) {
    WeeklyQuestData& saved = _ledger.Saved().WeeklyData;
    bool hasDayBegun = now > DateHelper::SecondsToDate(_dailyQuestUpdateTime, now);
    int lastDay = saved.UpdateDay + kWeekDayCount;
    if (currentDay > lastDay || (currentDay == lastDay && hasDayBegun)) {
        _ledger.Context.Wallet.SetCurrency(Constants::kWeeklyCurrencyId, 0);
        saved.ReceivedRewards.clear();
        _weekly.AddQuests();
        int daysToStart = (_weeklyUpdateDay - now.DayOfWeek() + kWeekDayCount) % kWeekDayCount;
        saved.UpdateDay = daysToStart == 0 && hasDayBegun ? currentDay : currentDay + daysToStart - kWeekDayCount;
    }
    WeeklyUpdateTime = RenewalOn(saved.UpdateDay + kWeekDayCount);
}

DateTime QuestSchedule::RenewalOn(int day) const {
    return Constants::kTimeOrigin + TimeSpan::FromDays(day) + TimeSpan::FromSeconds(_dailyQuestUpdateTime);
}

}  // namespace game
