#pragma once

#include <limits>

#include "features/progression/quests/processors/quest_processor.h"

namespace game {

class ITimeService;
struct DailyQuestParametersConfig;
struct WeeklyQuestParametersConfig;

// A set of quests drawn by difficulty. The next draw replaces the whole set, finished or not.
class PeriodicQuestProcessor : public QuestProcessor {
public:
    // Below this level the player gets none of these quests.
    int MinPlayerLevel() const { return _minPlayerLevel; }

protected:
    using QuestProcessor::QuestProcessor;

    template <class Row>
    void ReadRows(std::string_view maxDifficultyKey);
    // Removes the old set, and picks a row for the player's level. Null when there is none.
    template <class Row>
    const Row* DrawRow();
    template <class Config, class Row>
    void DrawQuests(const Row& row, std::string_view period);

private:
    int _minPlayerLevel = std::numeric_limits<int>::max();
    int _maxDifficulty = 0;
};

class DailyQuestProcessor final : public PeriodicQuestProcessor {
public:
    explicit DailyQuestProcessor(QuestLedger& ledger) : PeriodicQuestProcessor(ledger, QuestType::Daily) {}

    // What the final quest pays on each day of a streak.
    std::vector<std::string> DailyQuestRewardIDs;

    void SetConfigs() override;
    void AddQuests() override;

private:
    std::vector<std::shared_ptr<QuestData>>& SavedQuests() const override;
    void OnQuestPostCompletion(const QuestPtr& quest) override;
    void OnQuestRewardClaim(const QuestPtr& quest) override;
};

class WeeklyQuestProcessor final : public PeriodicQuestProcessor {
public:
    WeeklyQuestProcessor(QuestLedger& ledger, ITimeService& time)
        : PeriodicQuestProcessor(ledger, QuestType::Weekly), _time(time) {}

    // This week's row; null before the first draw.
    const WeeklyQuestParametersConfig* WeeklyParameters() const;

    void SetConfigs() override;
    void AddQuests() override;

private:
    std::vector<std::shared_ptr<QuestData>>& SavedQuests() const override;
    void OnQuestPostCompletion(const QuestPtr& quest) override;
    void OnQuestRewardClaim(const QuestPtr& quest) override;
    int DayOfWeek() const;

    const ITimeService& _time;
};

}  // namespace game
