#pragma once

#include <limits>
#include <map>

#include "framework/disposables/disposable_collection.h"

namespace game {

class IEventRouter;
class TutorialInfo;
class TutorialService;

// What has happened with one lesson since the game was started. All times are those of the frame clock.
struct LessonPast {
    static constexpr double kNever = -std::numeric_limits<double>::infinity();

    int TimesHeard = 0;       // how often it had something to show, and ended
    int TimesPassedOver = 0;  // how often the player did something else instead, in this visit
    double EmptyAt = kNever;  // when it last had nothing to show
};

// Whether a lesson should come again, if what it teaches is still to be done and the player has done nothing since
// "stillSince": he may have looked away, or not know how to go on. It stays away after he has passed it over a few
// times, and comes ever more rarely if it has been heard often, because then the phone may only lie on the table.
bool IsDue(const LessonPast& lesson, double stillSince, double now);

// Remembers which lessons have spoken, and how the player has reacted. If he plays on while one speaks, that means "not
// now", and the lesson ends.
class LessonHistory {
public:
    LessonHistory(const TutorialService& tutorials, IEventRouter& events);

    // Call this when a lesson is about to speak. All that the player does until the next lesson begins is his reaction
    // to this one.
    void BeginTurn(const TutorialInfo& lesson);
    // He has touched what the lesson's hand points at, or a place near it.
    void OnTry();
    void OnOtherTouch();
    // He has said no to what the lesson led him to. That counts as playing on, even if he tries again.
    void Refuse(const TutorialInfo& lesson);
    // The lesson ends because he hasn't done what it shows. Then it counts as passed over, even if he has touched its
    // hand.
    void GiveUp(const TutorialInfo& lesson);
    // He has been away for some minutes. Lessons that he passed over before may come again.
    void BeginVisit();

    // Whether the lesson that began last is still the main tutorial.
    bool IsInTurn() const;
    // Whether the lesson is still the main tutorial, but the player has been doing something else for some seconds.
    bool PlaysOn(const TutorialInfo& lesson) const;
    double SecondsSinceTry() const;
    // When the last lesson ended that had something to show.
    double LastHeard() const { return _lastHeard; }
    LessonPast Of(const TutorialInfo& lesson) const;

private:
    static constexpr int kSomeTouches = 3;

    struct Turn {
        const TutorialInfo* Lesson = nullptr;
        double Since = 0;
        int OtherTouches = 0;  // since his last try
        double FirstOther = 0;
        double LastTry = LessonPast::kNever;
        bool HasDoneOther = false, HasFollowed = false, HasRefused = false;

        bool IsPassedOver() const { return Lesson && HasDoneOther && !HasFollowed; }
    };

    void OnFinished(const TutorialInfo& lesson);

    const TutorialService& _tutorials;
    Turn _turn;
    std::map<const TutorialInfo*, LessonPast> _past;
    double _lastHeard = LessonPast::kNever;
    DisposableCollection _subscriptions;
};

}  // namespace game
