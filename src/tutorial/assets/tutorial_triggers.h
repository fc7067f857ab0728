#pragma once

#include <string>
#include <vector>

#include "engine/records/describe.h"

namespace game {

// What starts a tutorial. TutorialTriggerListener says when each one fires.
struct ITutorialTrigger {
    virtual ~ITutorialTrigger() = default;
    RECORD(ITutorialTrigger)
};

struct EntityTutorialTrigger : ITutorialTrigger {
    std::string EntityID;
    RECORD_FROM(ITutorialTrigger, EntityTutorialTrigger, EntityID)
};

struct AreaTutorialTrigger : ITutorialTrigger {
    int AreaIndex = 0;
    RECORD_FROM(ITutorialTrigger, AreaTutorialTrigger, AreaIndex)
};

struct AnyAreaInListTutorialTrigger : ITutorialTrigger {
    std::vector<int> AreaIndices;
    RECORD_FROM(ITutorialTrigger, AnyAreaInListTutorialTrigger, AreaIndices)
};

// Only on that very level: a save that is past it never sees the tutorial.
struct PlayerLevelTutorialTrigger : ITutorialTrigger {
    int PlayerLevel = 0;
    RECORD_FROM(ITutorialTrigger, PlayerLevelTutorialTrigger, PlayerLevel)
};

struct QuestTutorialTrigger : ITutorialTrigger {
    std::string QuestID;
    RECORD_FROM(ITutorialTrigger, QuestTutorialTrigger, QuestID)
};

// The lesson teaches what this quest asks for: while that is open, LessonReminderSystem brings it back. Without an id
// it is for whatever is open.
struct QuestLessonTrigger : QuestTutorialTrigger {
    RECORD_FROM(QuestTutorialTrigger, QuestLessonTrigger)
};

// The same for what that tutorial waits for.
struct GoalLessonTrigger : ITutorialTrigger {
    std::string GoalID;
    RECORD_FROM(ITutorialTrigger, GoalLessonTrigger, GoalID)
};

struct AviaryBrokenTrigger : ITutorialTrigger {
    std::string AviaryID;  // empty: any
    RECORD_FROM(ITutorialTrigger, AviaryBrokenTrigger, AviaryID)
};

struct FinishTutorialTrigger : ITutorialTrigger {
    std::string TutorialID;
    RECORD_FROM(ITutorialTrigger, FinishTutorialTrigger, TutorialID)
};

}  // namespace game
