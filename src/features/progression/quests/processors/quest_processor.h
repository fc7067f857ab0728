#pragma once

#include <memory>
#include <string>

#include "features/progression/quests/quest.h"
#include "features/progression/quests/quest_ledger.h"

namespace game {

// Owns the live quests of one QuestType, and moves them from Idle over InProgress to Finished.
class QuestProcessor {
public:
    virtual ~QuestProcessor() = default;

    QuestList ActiveQuests;

    virtual void SetConfigs() = 0;
    // Gives the player the quests that are due.
    virtual void AddQuests() = 0;
    virtual void AutoCompleteQuests() {}
    virtual void RestoreQuest(std::shared_ptr<QuestData> data);

    // Null when no such quest is active.
    QuestPtr GetQuest(std::string_view id) const;
    // Null, and logged, when it can't be made. The quest isn't started.
    QuestPtr CreateQuest(const std::string& id);
    // Creates a quest without a record. It is gone after the next load.
    QuestPtr CreateTemporaryQuest(std::unique_ptr<const QuestConfig> config);
    void StartQuest(QuestPtr quest);
    void CompleteQuest(QuestPtr quest);
    // Pays even if the quest has been paid before. Returns the same as QuestLedger::Grant.
    std::shared_ptr<RewardObject> ReceiveReward(QuestPtr quest);
    // Removes the live quests only: their records stay in the save.
    void ReleaseQuests();

protected:
    QuestProcessor(QuestLedger& ledger, QuestType type) : Ledger(ledger), _type(type) {}

    virtual std::vector<std::shared_ptr<QuestData>>& SavedQuests() const = 0;
    virtual void OnQuestCreation(const QuestPtr& quest);
    virtual void OnQuestRestoration(const QuestPtr& quest);
    virtual void OnQuestCompletion(const QuestPtr& quest) { quest->OnRemove(); }
    virtual void OnQuestPostCompletion(const QuestPtr&) {}
    virtual void OnQuestRewardClaim(const QuestPtr&) {}

    void GiveQuest(const std::string& id) { StartQuest(CreateQuest(id)); }

    QuestLedger& Ledger;

private:
    QuestPtr CreateQuestInstance(const std::string& id) const;
    QuestPtr CreateQuestInstance(const QuestConfig& config) const;
    void Give(const QuestPtr& quest);
    void Enlist(const QuestPtr& quest);
    void Announce(Quest& quest) const;

    const QuestType _type;
    std::vector<std::unique_ptr<const QuestConfig>> _temporaryConfigs;
};

}  // namespace game
