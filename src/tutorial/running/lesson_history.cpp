#include "tutorial/running/lesson_history.h"

#include <algorithm>

#include "engine/loop/frame_loop.h"
#include "framework/events/catalogue/ui_events.h"
#include "framework/events/i_event_router.h"
#include "tutorial/running/tutorial_service.h"

namespace game {

using namespace engine;

namespace {

double Now() { return FrameLoop::Current().Clock().Time; }

}  // namespace

bool IsDue(const LessonPast& lesson, double stillSince, double now) {
    constexpr int kPatience = 15, kLonger = 6, kMostPassedOver = 3, kOften = 6;
    const int timesTooOften = std::max(0, lesson.TimesHeard - kOften);
    const int patience = kPatience * (1 + timesTooOften) + kLonger * lesson.TimesPassedOver;
    return lesson.TimesPassedOver < kMostPassedOver && now >= stillSince + patience && now > lesson.EmptyAt + kPatience;
}

LessonHistory::LessonHistory(const TutorialService& tutorials, IEventRouter& events) : _tutorials(tutorials) {
    events.Get<TutorialFinishedEvent>()
        .Subscribe([this](const TutorialInfo& lesson) { OnFinished(lesson); })
        .AddTo(_subscriptions);
}

void LessonHistory::BeginTurn(const TutorialInfo& lesson) {
    if (_turn.IsPassedOver()) ++_past[_turn.Lesson].TimesPassedOver;
    _turn = {.Lesson = &lesson, .Since = Now()};
}

// One that is over as soon as it begins has looked for something to show, and found nothing.
void LessonHistory::OnFinished(const TutorialInfo& lesson) {
    constexpr double kMoment = 0.5;
    LessonPast& past = _past[&lesson];
    const bool hadTurn = _turn.Lesson == &lesson;
    if (hadTurn && Now() > _turn.Since + kMoment) {
        ++past.TimesHeard;
        _lastHeard = Now();
    } else {
        past.EmptyAt = Now();
        if (hadTurn) _turn = {};
    }
}

void LessonHistory::OnTry() {
    _turn.LastTry = Now();
    if (!_turn.HasRefused) _turn.OtherTouches = 0;
    _turn.HasFollowed = true;
}

void LessonHistory::OnOtherTouch() {
    if (_turn.OtherTouches++ == 0) _turn.FirstOther = Now();
    _turn.HasDoneOther = true;
}

void LessonHistory::Refuse(const TutorialInfo& lesson) {
    if (_turn.Lesson != &lesson) return;
    if (!_turn.HasRefused) _turn.FirstOther = Now();
    _turn.OtherTouches = kSomeTouches;
    _turn.HasRefused = _turn.HasDoneOther = true;
}

void LessonHistory::GiveUp(const TutorialInfo& lesson) {
    if (_turn.Lesson == &lesson) _turn.HasFollowed = false;
}

void LessonHistory::BeginVisit() {
    for (auto& [lesson, past] : _past) past.TimesPassedOver = 0;
}

bool LessonHistory::IsInTurn() const { return _turn.Lesson && _tutorials.MainTutorial() == _turn.Lesson; }

bool LessonHistory::PlaysOn(const TutorialInfo& lesson) const {
    constexpr double kAWhile = 4;
    return _turn.Lesson == &lesson && IsInTurn() && _turn.OtherTouches >= kSomeTouches &&
           Now() > _turn.FirstOther + kAWhile;
}

double LessonHistory::SecondsSinceTry() const { return Now() - _turn.LastTry; }

LessonPast LessonHistory::Of(const TutorialInfo& lesson) const {
    const auto found = _past.find(&lesson);
    LessonPast past = found == _past.end() ? LessonPast() : found->second;
    if (_turn.Lesson == &lesson && _turn.IsPassedOver()) ++past.TimesPassedOver;
    return past;
}

}  // namespace game
