#pragma once

#include "features/progression/quests/quest.h"

namespace game {

// Closes a set of quests, and is made after them: it is done when they are.
class FinalQuest : public Quest {
public:
    using Quest::Quest;

    // Counts those that were finished before it could hear of them.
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

// Of the level that its ExtraData names.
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
// 0 for a quest of another list.
int BootcampLevelOf(const Quest& quest);

}  // namespace game
