/*
 * Declares the quest for visiting maps and the backtrace that credits it with recorded visits. The
 * backtrace listens between Activate and Deactivate, and shares the quest's MapIds to decide which
 * visits count.
 */
#pragma once

#include <string>
#include <vector>

#include "features/progression/quests/quest_backtrace.h"

namespace game {

// Counts visits to the listed maps; without a list, every load.
class PlayLevelQuest final : public Quest {
public:
    using Quest::Quest;

    std::vector<std::string> MapIds;

private:
    QuestLead AtHand() const override;
    void Subscribe() override;
};

class PlayLevelQuestBacktrace final : public QuestBacktraceOf<PlayLevelQuest> {
public:
    PlayLevelQuestBacktrace(QuestsDataProvider& quests, IEventRouter& events)
        : QuestBacktraceOf(quests), _events(events) {}

    void Activate() override;
    void Deactivate() override { _subscriptions.Dispose(); }

private:
    void Restore(const std::vector<std::string>& saved) override;
    void Credit(PlayLevelQuest& quest) override;

    IEventRouter& _events;
    std::vector<std::string> _loadedLevels;
    // Its listener captures this and writes to the list above, so it mustn't outlive this object.
    DisposableCollection _subscriptions;
};

}  // namespace game
