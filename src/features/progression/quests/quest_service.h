#pragma once

#include <array>

#include "engine/time/date_time.h"
#include "features/progression/i_quest_service.h"
#include "features/progression/quests/quest.h"
#include "features/progression/quests/quest_prize.h"
#include "framework/rewards/reward_entry.h"

namespace game {

class BootcampQuestProcessor;
class DailyQuestProcessor;
class ProgressQuestProcessor;
class QuestProcessor;
class QuestSchedule;
class WeeklyQuestProcessor;
struct QuestLedger;
struct RewardObject;
struct WeeklyQuestParametersConfig;

// The common access to the quests of all four lists.
class QuestService final : public IQuestService {
public:
    QuestService(QuestLedger& ledger, ProgressQuestProcessor& progress, DailyQuestProcessor& daily,
                 WeeklyQuestProcessor& weekly, BootcampQuestProcessor& bootcamp, QuestSchedule& schedule);

    // Raised at each load, after the saved story quests are restored and before new ones are given.
    engine::Event<> BeforeInitialize;
    engine::Event<> QuestsReleased;
    // Holds what the weekly thresholds have paid, until the window takes it.
    std::shared_ptr<game::RewardObject> RewardObject;

    const QuestList& ProgressQuests() const;
    const QuestList& DailyQuests() const;
    const QuestList& WeeklyQuests() const;
    const QuestList& BootcampQuests() const;
    // Null when it isn't active.
    QuestPtr GetProgressiveQuest(std::string_view id) const;
    int UnfinishedProgressQuestCount() const override;

    // ---- one quest. Calls with null are logged.
    QuestPtr CreateQuest(const std::string& id, QuestType type) override;
    // Creates a story quest without a record, for testers. It is gone after the next load.
    QuestPtr CreateTemporaryQuest(std::unique_ptr<const QuestConfig> config);
    void StartQuest(QuestPtr quest) override;
    // If all of the player's quests have to wait, he gets one that he can do now.
    void LookForErrand();
    void CompleteQuest(QuestPtr quest);
    // Returns the reward object with the board items, which the caller has to show; null when there are none.
    std::shared_ptr<game::RewardObject> ReceiveReward(QuestPtr quest);

    // ---- the day and the week
    int CurrentDailyDay() const;
    std::span<const std::string> DailyQuestRewardIDs() const override;
    engine::DateTime DailyUpdateTime() const;
    engine::DateTime WeeklyUpdateTime() const;
    // Null before the first week.
    const WeeklyQuestParametersConfig* WeeklyParameters() const;
    // The rewards in all lists that the player can take now.
    std::vector<QuestPrize> WaitingPrizes() const;
    // Pays every threshold that has been reached and not paid yet, and returns what it has paid.
    RewardEntries AddWeeklyRewards();

    // ---- the bootcamp
    const RewardEntries& BootcampRewards() const { return _bootcampRewards; }
    int BootcampQuestCount() const { return _bootcampQuestCount; }
    // How many of its quests have been paid.
    int BootcampProgress() const;
    // Pays once, when all quests have been paid. Returns the same as ReceiveReward.
    std::shared_ptr<game::RewardObject> GetBootcampReward();

    // ---- each frame
    void AutoCompleteQuests();
    void UpdateManualQuests();

    // ---- the steps of a load, for QuestInitializer
    void Initialize();
    void InitializeConfigs();
    // The parameter is a copy, because a quest may leave the saved list while it is restored.
    void RestoreQuests(std::vector<std::shared_ptr<QuestData>> saved);
    void TryAddBootcampQuests();
    void InitializeProgressQuests();
    void RestoreBacktraceData();
    void UpdateTimers();
    void ClearQuests();
    void Dispose() { _subscriptions.Dispose(); }

private:
    // For null it returns the story's processor, which logs the error.
    QuestProcessor& ProcessorOf(const QuestPtr& quest) const;
    QuestProcessor& ProcessorOf(QuestType type) const;
    void OnLevelChanged(int level);
    void ReadBootcampRewards();

    QuestLedger& _ledger;
    ProgressQuestProcessor& _progress;
    DailyQuestProcessor& _daily;
    WeeklyQuestProcessor& _weekly;
    BootcampQuestProcessor& _bootcamp;
    QuestSchedule& _schedule;
    const std::array<QuestProcessor*, 4> _processors;
    RewardEntries _bootcampRewards;
    int _bootcampQuestCount = 0;
    bool _backtraceInitialized = false;
    bool _areQuestsLoaded = false;
    DisposableCollection _subscriptions;
};

}  // namespace game
