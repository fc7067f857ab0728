#include "tutorial/running/lesson_reminder_system.h"

#include <algorithm>

#include "engine/loop/frame_loop.h"
#include "features/progression/quests/quest_service.h"
#include "save/sections/tutorial_data.h"
#include "tutorial/assets/tutorial_settings.h"
#include "tutorial/running/lesson_history.h"
#include "tutorial/running/tutorial_service.h"
#include "ui/sequence/i_game_sequence_service.h"
#include "ui/sequence/player_pace.h"

namespace game {

using namespace engine;

void LessonReminderSystem::DoUpdate(float) {
    constexpr double kBetweenLooks = 1;
    const double now = FrameLoop::Current().Clock().Time;
    // One that ends at once had nothing to show. Then the next lesson comes without another wait.
    const bool isLatestOver = _latest && !_tutorials.IsTutorialRunning(_latest->ID);
    if (now < _lastLook + kBetweenLooks && !isLatestOver) return;
    _lastLook = now;
    if (!IsStill()) _stillSince = now + kBetweenLooks;  // at the earliest
    _latest = NextLesson(now);
    if (!_latest) return;
    if (_tutorials.IsFinished(_latest->ID)) _tutorials.ResetTutorial(_latest->ID);
    _tutorials.StartTutorial(_latest);
}

bool LessonReminderSystem::IsStill() const {
    return _pace.Now() >= Pace::Pauses && !_sequence.IsPlayerBusy() && !_tutorials.HasMainTutorial();
}

bool LessonReminderSystem::IsToBeDone(const TutorialInfo& lesson) const {
    if (const auto* trigger = lesson.Trigger<QuestLessonTrigger>())
        return trigger->QuestID.empty() || _quests.GetProgressiveQuest(trigger->QuestID);
    const auto* trigger = lesson.Trigger<GoalLessonTrigger>();
    return trigger && _tutorials.IsTutorialRunning(trigger->GoalID);
}

const TutorialInfo* LessonReminderSystem::NextLesson(double now) const {
    const auto& finished = _save.Data->FinishedTutorials;
    // Lessons that have never been finished come first.
    auto turnOf = [&finished](const TutorialInfo& lesson) {
        auto place = std::ranges::find(finished, lesson.ID);
        const auto* quest = lesson.Trigger<QuestLessonTrigger>();
        const bool isForAll = quest && quest->QuestID.empty();
        return std::pair(isForAll, place == finished.end() ? -1 : place - finished.begin());
    };
    const TutorialInfo* next = nullptr;
    for (const TutorialRef& tutorial : _tutorials.CurrentTutorialSettings()->Tutorials) {
        const TutorialInfo& lesson = *tutorial.Info;
        if (!IsDue(_lessons.Of(lesson), _stillSince, now)) continue;
        if (!IsToBeDone(lesson) || _tutorials.IsTutorialRunning(lesson.ID)) continue;
        if (!next || turnOf(lesson) < turnOf(*next)) next = &lesson;
    }
    return next;
}

}  // namespace game
