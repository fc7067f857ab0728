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

// Fires only when this level is reached. A player who is above it already never gets the tutorial.
struct PlayerLevelTutorialTrigger : ITutorialTrigger {
    int PlayerLevel = 0;
    RECORD_FROM(ITutorialTrigger, PlayerLevelTutorialTrigger, PlayerLevel)
};

struct QuestTutorialTrigger : ITutorialTrigger {
    std::string QuestID;
    RECORD_FROM(ITutorialTrigger, QuestTutorialTrigger, QuestID)
};

// For a lesson that teaches what this quest asks for. While the quest is open, LessonReminderSystem starts the lesson
// again and again. Without an id that goes for any open quest.
struct QuestLessonTrigger : QuestTutorialTrigger {
    RECORD_FROM(QuestTutorialTrigger, QuestLessonTrigger)
};

// The same for a lesson that teaches what another tutorial waits for: it comes again while that one runs.
struct GoalLessonTrigger : ITutorialTrigger {
    std::string GoalID;
    RECORD_FROM(ITutorialTrigger, GoalLessonTrigger, GoalID)
};

struct AviaryBrokenTrigger : ITutorialTrigger {
    std::string AviaryID;  // if empty, any aviary counts
    RECORD_FROM(ITutorialTrigger, AviaryBrokenTrigger, AviaryID)
};

struct FinishTutorialTrigger : ITutorialTrigger {
    std::string TutorialID;
    RECORD_FROM(ITutorialTrigger, FinishTutorialTrigger, TutorialID)
};

}  // namespace game
