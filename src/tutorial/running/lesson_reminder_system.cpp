#include "tutorial/running/lesson_reminder_system.h"

#include <algorithm>

#include "engine/input/input.h"
#include "features/progression/quests/quest_service.h"
#include "save/sections/tutorial_data.h"
#include "tutorial/assets/tutorial_settings.h"
#include "tutorial/running/tutorial_service.h"
#include "ui/sequence/i_game_sequence_service.h"

namespace game {

using namespace engine;

void LessonReminderSystem::DoUpdate(float deltaTime) {
    constexpr int kOften = 6;
    if (!IsPlayerStill()) _stillFor = 0, _due = kPatience;
    _stillFor += deltaTime;
    _sinceLatest += deltaTime;
    FollowLatest();
    if (_stillFor < _due) return;
    const TutorialInfo* lesson = NextLesson();
    int& returns = _returns[lesson ? QuestOf(*lesson) : ""];
    _due = kPatience * static_cast<float>(std::max(1, returns - kOften));
    if (_stillFor < _due) return;
    _stillFor = 0;
    _due = kPatience;
    if (!lesson) return _inVain.clear();
    ++returns;
    if (_tutorials.IsFinished(lesson->ID)) _tutorials.ResetTutorial(lesson->ID);
    _tutorials.StartTutorial(lesson);
    _latest = lesson;
    _sinceLatest = 0;
}

std::string LessonReminderSystem::QuestOf(const TutorialInfo& lesson) const {
    const std::string& own = lesson.Trigger<QuestLessonTrigger>()->QuestID;
    const QuestList& open = _quests.ProgressQuests();
    return own.empty() && !open.empty() ? open.front()->Data->ID : own;
}

void LessonReminderSystem::FollowLatest() {
    constexpr float kMoment = 1;
    if (!_latest || _tutorials.IsTutorialRunning(_latest->ID)) return;
    if (_sinceLatest < kMoment) {
        _inVain.push_back(_latest);
        _stillFor = _due;
    } else {
        _inVain.clear();
    }
    _latest = nullptr;
}

bool LessonReminderSystem::IsPlayerStill() const {
    return Input::Current().TouchCount() == 0 && !_sequence.IsPlayerBusy() && !_tutorials.HasMainTutorial();
}

const TutorialInfo* LessonReminderSystem::NextLesson() const {
    const auto& finished = _save.Data->FinishedTutorials;
    // Those that have never come are before the first.
    auto turnOf = [&finished](const TutorialInfo& lesson) {
        auto place = std::ranges::find(finished, lesson.ID);
        const bool isForAll = lesson.Trigger<QuestLessonTrigger>()->QuestID.empty();
        return std::pair(isForAll, place == finished.end() ? -1 : place - finished.begin());
    };
    const TutorialInfo* next = nullptr;
    for (const TutorialRef& tutorial : _tutorials.CurrentTutorialSettings()->Tutorials) {
        const TutorialInfo& lesson = *tutorial.Info;
        const auto* trigger = lesson.Trigger<QuestLessonTrigger>();
        if (!trigger || _tutorials.IsTutorialRunning(lesson.ID) || std::ranges::count(_inVain, &lesson) > 0) continue;
        if (!trigger->QuestID.empty() && !_quests.GetProgressiveQuest(trigger->QuestID)) continue;
        if (!next || turnOf(lesson) < turnOf(*next)) next = &lesson;
    }
    return next;
}

}  // namespace game
