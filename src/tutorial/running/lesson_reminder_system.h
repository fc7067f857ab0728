#pragma once

#include "simulation/systems/simulation_system.h"

namespace game {

class IGameSequenceService;
class LessonHistory;
class PlayerPace;
class QuestService;
class TutorialDataProvider;
class TutorialInfo;
class TutorialService;

// Starts lessons again while what they teach is still to be done, and the player does nothing. IsDue in
// lesson_history.h says when.
class LessonReminderSystem final : public FrameTimeSystem<ExecutionOrder::Tutorial + 2> {
public:
    LessonReminderSystem(TutorialService& tutorials, const LessonHistory& lessons, const TutorialDataProvider& save,
                         const QuestService& quests, const IGameSequenceService& sequence, const PlayerPace& pace)
        : _tutorials(tutorials), _lessons(lessons), _save(save), _quests(quests), _sequence(sequence), _pace(pace) {}

    void DoUpdate(float) override;

private:
    bool IsStill() const;
    bool IsToBeDone(const TutorialInfo& lesson) const;
    // Of the lessons that are due, the one that ended longest ago. The one for all quests comes last. Null if none is
    // due.
    const TutorialInfo* NextLesson(double now) const;

    TutorialService& _tutorials;
    const LessonHistory& _lessons;
    const TutorialDataProvider& _save;
    const QuestService& _quests;
    const IGameSequenceService& _sequence;
    const PlayerPace& _pace;

    double _stillSince = 0, _lastLook = 0;  // by the frame clock
    const TutorialInfo* _latest = nullptr;  // the lesson that was started at the last look
};

}  // namespace game
