#pragma once

#include "features/progression/quests/quest.h"

namespace game {

// A quest for finishing a whole set of quests. It is created after them.
class FinalQuest : public Quest {
public:
    using Quest::Quest;

    // Counts the quests that were finished before this one listened.
    void CatchUp();

protected:
    virtual bool IsInSet(const Quest& quest) const = 0;
    virtual const QuestList& Siblings() const = 0;
    QuestLead AtHand() const override;
    void SetTarget() override;

private:
    void Subscribe() override;
};

class CompleteDailysQuest final : public FinalQuest {
public:
    using FinalQuest::FinalQuest;

private:
    bool IsInSet(const Quest& quest) const override { return quest.Data->Type == QuestType::Daily; }
    const QuestList& Siblings() const override;
};

// The final quest of the bootcamp level that ExtraData names.
class CompleteBootcampQuest final : public FinalQuest {
public:
    using FinalQuest::FinalQuest;

private:
    void SetTarget() override;
    bool IsInSet(const Quest& quest) const override;
    const QuestList& Siblings() const override;

    int _level = 0;
};

inline bool IsFinalDaily(const Quest& quest) { return dynamic_cast<const CompleteDailysQuest*>(&quest); }
// 0 for a quest that isn't part of the bootcamp.
int BootcampLevelOf(const Quest& quest);

}  // namespace game
