/*
 * Draws the daily and weekly quest sets and reports their completion and claims to analytics.
 * SetConfigs must run before AddQuests, because it reads the number of difficulties that limits a
 * draw. A draw first removes the old set, then picks a row for the player's level, then takes as
 * many random quests of each difficulty as the row asks for. The active quests and the state of
 * the period live in the save, so both processors work on the ledger's data and keep no copy.
 */
#include "features/progression/quests/processors/periodic_quest_processors.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "features/progression/quests/kinds/final_quests.h"
#include "framework/utils/random_choice.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/quest_configs.h"
#include "save/constants.h"
#include "services/analytics/analytics_service.h"
#include "simulation/time/i_time_service.h"

namespace game {

using namespace engine;

// These templates are defined in this source file, so a processor elsewhere can't use them with
// its own row types.
template <class Row>
void PeriodicQuestProcessor::ReadRows(std::string_view maxDifficultyKey) {
    _maxDifficulty = Ledger.MetaInt(maxDifficultyKey);
    // The minimum starts at the largest int and can only fall. Without rows it stays there, above
    // any real player level.
    for (const Row* row : Ledger.Context.Configs.Get<Row>())
        _minPlayerLevel = std::min(_minPlayerLevel, row->MinPlayerLevel);
}

template <class Row>
const Row* PeriodicQuestProcessor::DrawRow() {
    // The old set goes before a row is looked for, so it is gone even when this returns null.
    SavedQuests().clear();
    ReleaseQuests();
    std::vector<const Row*> rows = Ledger.Context.Configs.Get<Row>();
    int level = Ledger.PlayerLevel();
    // Both bounds are included: a row for 5 to 9 fits levels 5 and 9. If several rows fit, one is
    // picked at random.
    std::erase_if(rows, [level](const Row* row) { return level < row->MinPlayerLevel || level > row->MaxPlayerLevel; });
    return rows.empty() ? nullptr : *PickAny(rows);
}

template <class Config, class Row>
void PeriodicQuestProcessor::DrawQuests(const Row& row, std::string_view period) {
    int steps = static_cast<int>(row.QuestDifficulties.size());
    if (steps != _maxDifficulty)
        LogAssert(Format("{0} quest difficulties {1} count: {2}/{3}", period, row.Id, steps, _maxDifficulty));

    const std::vector<const Config*> deck = Shuffled(Ledger.Context.Configs.Get<Config>());
    // A mismatch is reported, but the draw goes on with the smaller of the two counts.
    for (int step = 0; step < std::min(steps, _maxDifficulty); ++step) {
        int wanted = row.QuestDifficulties[step];
        for (const Config* config : deck) {
            // Difficulties start at 1, steps at 0. With QuestDifficulties {2, 1} this takes the
            // first two quests of difficulty 1 in the shuffled deck, then the first of difficulty
            // 2. The count falls only on a match, and if the deck has too few, fewer are given.
            if (config->Difficulty == step + 1 && wanted-- > 0) GiveQuest(config->Id);
        }
    }
}

// ---- daily

std::vector<std::shared_ptr<QuestData>>& DailyQuestProcessor::SavedQuests() const {
    return Ledger.Saved().DailyData.ActiveQuests;
}

void DailyQuestProcessor::SetConfigs() {
    DailyQuestRewardIDs = Ledger.MetaList(Constants::kQuestDailyRewardsKey);
    ReadRows<DailyQuestParametersConfig>(Constants::kQuestDailyMaxDifficultyKey);
}

void DailyQuestProcessor::AddQuests() {
    const auto* row = DrawRow<DailyQuestParametersConfig>();
    if (!row) {
        if (MinPlayerLevel() >= Ledger.PlayerLevel()) return;
        // Above the lowest level of the rows, finding none means a gap between their ranges, so it
        // is logged.
        return LogError(Format("Can't find daily quest parameters for level {0}. Check configs of {1}",
                               Ledger.PlayerLevel(), "DailyQuestParametersConfig"));
    }
    DrawQuests<DailyQuestConfig>(*row, "Daily");
    GiveQuest(Constants::kQuestDailyIDKey);
    Ledger.Saved().DailyData.ViewedByPlayer = false;
}

void DailyQuestProcessor::OnQuestPostCompletion(const QuestPtr& quest) {
    int day = Ledger.Saved().DailyData.CurrentDay;
    // Saved days start at 0 and reported days at 1, so CurrentDay 0 is sent as day 1.
    Ledger.Analytics->SendQuestEvent(quest->Config->Id, "daily", "complete", day + 1, {}, {});
}

void DailyQuestProcessor::OnQuestRewardClaim(const QuestPtr& quest) {
    int day = Ledger.Saved().DailyData.CurrentDay;
    std::span<const std::string> rewardIds = quest->Config->ResourceIDs;
    // For the final quest, the day's entry replaces the ids in the config. With 7 entries, day 6
    // takes the last one, and from day 7 on the config's own ids are sent. The span points into
    // the member list, so nothing is copied.
    if (IsFinalDaily(*quest) && day < std::ssize(DailyQuestRewardIDs)) rewardIds = {&DailyQuestRewardIDs[day], 1};
    Ledger.Analytics->SendQuestEvent(quest->Config->Id, "daily", "claim", day + 1, rewardIds,
                                     quest->Config->ResourceValues);
}

// ---- weekly

std::vector<std::shared_ptr<QuestData>>& WeeklyQuestProcessor::SavedQuests() const {
    return Ledger.Saved().WeeklyData.ActiveQuests;
}

const WeeklyQuestParametersConfig* WeeklyQuestProcessor::WeeklyParameters() const {
    const std::string& id = Ledger.Saved().WeeklyData.ParametersID;
    return id.empty() ? nullptr : Ledger.Context.Configs.Get<WeeklyQuestParametersConfig>(id);
}

void WeeklyQuestProcessor::SetConfigs() {
    ReadRows<WeeklyQuestParametersConfig>(Constants::kQuestDailyWeeklyDifficultyKey);
}

void WeeklyQuestProcessor::AddQuests() {
    const auto* row = DrawRow<WeeklyQuestParametersConfig>();
    if (!row) return;
    // The row is picked at random, so its id is saved for WeeklyParameters to find the same row
    // later.
    Ledger.Saved().WeeklyData.ParametersID = row->Id;
    DrawQuests<WeeklyQuestConfig>(*row, "Weekly");
    Ledger.Saved().WeeklyData.ViewedByPlayer = false;
}

// Counts from 1: with UpdateDay 100, day 100 gives 1 and day 102 gives 3.
int WeeklyQuestProcessor::DayOfWeek() const { return _time.DaySinceOrigin() - Ledger.Saved().WeeklyData.UpdateDay + 1; }

void WeeklyQuestProcessor::OnQuestPostCompletion(const QuestPtr& quest) {
    Ledger.Analytics->SendQuestEvent(quest->Config->Id, "weekly", "complete", DayOfWeek(), {}, {});
}

void WeeklyQuestProcessor::OnQuestRewardClaim(const QuestPtr& quest) {
    const QuestConfig& config = *quest->Config;
    Ledger.Analytics->SendQuestEvent(config.Id, "weekly", "claim", DayOfWeek(), config.ResourceIDs,
                                     config.ResourceValues);
}

}  // namespace game
