#pragma once

#include <string>
#include <typeinfo>
#include <vector>

#include "features/progression/quests/quest.h"

namespace game {

// Records what a kind of quest counts before such a quest is given, and credits it to the story quest that is given
// later. Bind it as QuestBacktrace.
class QuestBacktrace {
public:
    explicit QuestBacktrace(QuestsDataProvider& quests) : _quests(quests) {}
    virtual ~QuestBacktrace() = default;

    // Starts to record.
    virtual void Activate() = 0;
    virtual void Deactivate() = 0;
    virtual bool Serves(const Quest& quest) const = 0;
    // Credits the quest with what has been recorded, and clears the record.
    virtual void Process(Quest& quest) = 0;
    void RestoreData() { Restore(GetOrCreateData().Parameters); }

protected:
    virtual void Restore(const std::vector<std::string>&) {}
    void AddData(std::string parameter) { GetOrCreateData().Parameters.push_back(std::move(parameter)); }
    void RemoveData(const std::string& parameter);
    void ClearData() { GetOrCreateData().Parameters.clear(); }

private:
    BacktraceData& GetOrCreateData();

    QuestsDataProvider& _quests;
};

template <class TQuest>
class QuestBacktraceOf : public QuestBacktrace {
public:
    using QuestBacktrace::QuestBacktrace;

    bool Serves(const Quest& quest) const final { return typeid(quest) == typeid(TQuest); }
    void Process(Quest& quest) final { Credit(dynamic_cast<TQuest&>(quest)); }

protected:
    virtual void Credit(TQuest& quest) = 0;
};

}  // namespace game
