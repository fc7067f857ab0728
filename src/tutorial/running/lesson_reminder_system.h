#pragma once

#include <map>
#include <string>
#include <vector>

#include "simulation/systems/simulation_system.h"

namespace game {

class IGameSequenceService;
class QuestService;
class TutorialDataProvider;
class TutorialInfo;
class TutorialService;

// Brings back the lesson of a quest that is still open once the player stands still: he may have looked away, or not
// know how to go on.
class LessonReminderSystem final : public FrameTimeSystem<ExecutionOrder::Tutorial + 2> {
public:
    LessonReminderSystem(TutorialService& tutorials, const TutorialDataProvider& save, const QuestService& quests,
                         const IGameSequenceService& sequence)
        : _tutorials(tutorials), _save(save), _quests(quests), _sequence(sequence) {}

    void DoUpdate(float deltaTime) override;

private:
    bool IsPlayerStill() const;
    // The one that has been over for the longest time; that for all quests comes last. Null when none is due.
    const TutorialInfo* NextLesson() const;
    // What it is about: that for all quests begins with the first.
    std::string QuestOf(const TutorialInfo& lesson) const;
    // One that had nothing to show leaves its turn to the next.
    void FollowLatest();

    TutorialService& _tutorials;
    const TutorialDataProvider& _save;
    const QuestService& _quests;
    const IGameSequenceService& _sequence;
    static constexpr float kPatience = 15;

    float _stillFor = 0;
    float _due = kPatience;  // when it looks for a lesson, or looks again
    // Who keeps a gift for later needn't be told every quarter of a minute. By quest.
    std::map<std::string, int> _returns;

    const TutorialInfo* _latest = nullptr;  // that it has brought back, until it is over
    float _sinceLatest = 0;
    std::vector<const TutorialInfo*> _inVain;  // since one has shown something
};

}  // namespace game
