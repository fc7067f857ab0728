#include "tutorial/running/lesson_reminder_system.h"

#include <algorithm>

#include "features/progression/quests/quest_service.h"
#include "save/sections/tutorial_data.h"
#include "tutorial/assets/tutorial_settings.h"
#include "tutorial/running/player_attention_system.h"
#include "tutorial/running/tutorial_service.h"
#include "ui/sequence/i_game_sequence_service.h"
#include "ui/sequence/player_pace.h"

namespace game {

using namespace engine;

void LessonReminderSystem::DoUpdate(float deltaTime) {
    constexpr float kBetweenLooks = 1;
    WatchPlayer(deltaTime);
    FollowLatest();
    if (_stillFor < _nextLook) return;
    _nextLook = _stillFor + kBetweenLooks;
    if (_sinceLatest > kPatience) _inVain.clear();
    const TutorialInfo* lesson = NextLesson();
    if (!lesson) return;
    if (_tutorials.IsFinished(lesson->ID)) _tutorials.ResetTutorial(lesson->ID);
    _tutorials.StartTutorial(lesson);
    _latest = lesson;
    _sinceLatest = 0;
    _stillBefore = _stillFor;
}

void LessonReminderSystem::WatchPlayer(float deltaTime) {
    if (_pace.Now() < Pace::Pauses || _sequence.IsPlayerBusy() || _tutorials.HasMainTutorial())
        _stillFor = 0, _nextLook = kPatience;
    _stillFor += deltaTime;
    _sinceLatest += deltaTime;
}

void LessonReminderSystem::FollowLatest() {
    constexpr float kMoment = 1;
    if (!_latest || _tutorials.IsTutorialRunning(_latest->ID)) return;
    if (_sinceLatest < kMoment) {
        _inVain.push_back(_latest);
        _stillFor = _nextLook = _stillBefore;
    } else {
        ++_returns[_latest];
    }
    _latest = nullptr;
}

bool LessonReminderSystem::IsToBeDone(const TutorialInfo& lesson) const {
    if (const auto* trigger = lesson.Trigger<QuestLessonTrigger>())
        return trigger->QuestID.empty() || _quests.GetProgressiveQuest(trigger->QuestID);
    const auto* trigger = lesson.Trigger<GoalLessonTrigger>();
    return trigger && _tutorials.IsTutorialRunning(trigger->GoalID);
}

bool LessonReminderSystem::IsDue(const TutorialInfo& lesson) const {
    constexpr int kMostInVain = 3, kOften = 6, kLonger = 6;
    const int passedOver = _player.TimesPassedOver(lesson);
    const auto returns = _returns.find(&lesson);
    const int timesTooOften = returns == _returns.end() ? 0 : std::max(0, returns->second - kOften);
    const auto patience = static_cast<float>(kPatience * (1 + timesTooOften) + kLonger * passedOver);
    return passedOver < kMostInVain && _stillFor >= patience;
}

const TutorialInfo* LessonReminderSystem::NextLesson() const {
    const auto& finished = _save.Data->FinishedTutorials;
    // Those that have never come are before the first.
    auto turnOf = [&finished](const TutorialInfo& lesson) {
        auto place = std::ranges::find(finished, lesson.ID);
        const auto* quest = lesson.Trigger<QuestLessonTrigger>();
        const bool isForAll = quest && quest->QuestID.empty();
        return std::pair(isForAll, place == finished.end() ? -1 : place - finished.begin());
    };
    const TutorialInfo* next = nullptr;
    for (const TutorialRef& tutorial : _tutorials.CurrentTutorialSettings()->Tutorials) {
        const TutorialInfo& lesson = *tutorial.Info;
        if (!IsToBeDone(lesson) || _tutorials.IsTutorialRunning(lesson.ID) || !IsDue(lesson)) continue;
        if (std::ranges::count(_inVain, &lesson) > 0) continue;
        if (!next || turnOf(lesson) < turnOf(*next)) next = &lesson;
    }
    return next;
}

}  // namespace game
