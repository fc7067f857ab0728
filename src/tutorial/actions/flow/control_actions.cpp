// Controls the tutorial itself: when it is the main tutorial, resets, travel.
#include <algorithm>
#include <limits>

#include "engine/loop/frame_loop.h"
#include "engine/tasks/wait.h"
#include "map/levels/i_map_loading_queue_service.h"
#include "tutorial/actions/define_action.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/running/lesson_history.h"
#include "tutorial/running/tutorial_find_service.h"
#include "tutorial/running/tutorial_service.h"
#include "ui/dialogues/small_dialogue_view_model.h"
#include "ui/layers/ui_layer_service.h"
#include "ui/sequence/i_game_sequence_service.h"
#include "ui/sequence/player_pace.h"
#include "ui/windows/i_ui_manager.h"

namespace game::tutorial {

using namespace engine;

struct EmptyAction : TutorialAction {
    void OnStart() override { Finish(); }
    ACTION(EmptyAction, "Common/Empty")
};

// Only logs an error. It is there because old tutorials may name it.
struct EnableQuestsAction : TutorialAction {
    void OnStart() override { FinishWithError("Obsolete tutorial action " + Name()); }
    ACTION(EnableQuestsAction, "Quests/Enable prog quests")
};

// Ends the other branches of the tutorial, after the first one has reached its goal. Their checkpoints stay in the
// save.
struct EndOtherStepsAction : TutorialAction {
    void OnStart() override {
        Awaiter().ReleaseOthers(*this);
        Finish();
    }
    ACTION(EndOtherStepsAction, "Common/End other steps")
};

// Never finishes. If it resets its own tutorial, it ends with that; if it resets another one, it goes on waiting.
struct ResetTutorialAction : TutorialAction {
    std::string tutorialID;  // if empty, its own tutorial

    void OnStart() override {
        if (tutorialID.empty()) tutorialID = ID();
        Get<TutorialService>().ResetTutorial(tutorialID);
    }
    WAITING_ACTION(ResetTutorialAction, "Common/ Reset tutorial", tutorialID)
};

// If there is a main tutorial already, it stays.
struct SetAsMainTutorialAction : TutorialAction {
    void Process(float) override {
        auto& tutorials = Get<TutorialService>();
        if (!tutorials.HasMainTutorial()) tutorials.SetMainTutorial(ParentInfo);
        Finish();
    }
    ACTION(SetAsMainTutorialAction, "Set as main tutorial")
};

// Makes its tutorial the main one as soon as there is no other, and then waits until all automatic windows have been
// shown. The end of a quest may start this tutorial before the quest's own window is queued, so this takes the main
// role again whenever a window has joined the queue.
struct WaitForAnotherTutorialCompletionAction : TutorialAction {
    bool TakeMainRole() const {
        auto& tutorials = Get<TutorialService>();
        const bool isMain = tutorials.MainTutorial() == ParentInfo;
        if (!tutorials.HasMainTutorial() || (isMain && !Get<IGameSequenceService>().AutoQueue().IsEmpty()))
            tutorials.SetMainTutorial(ParentInfo);
        return tutorials.MainTutorial() == ParentInfo && tutorials.IsAutoQueuePlayed;
    }
    void Process(float) override { FinishIf(TakeMainRole()); }
    WAITING_ACTION(WaitForAnotherTutorialCompletionAction, "Common/Wait for the main role")
};

// Stands before the first step of a lesson that speaks, points or moves the view. It waits until this is the main
// tutorial, all automatic windows have been shown, nobody else speaks, and the player pauses and looks at the board, or
// at the window that the lesson is about. After another lesson, or after a hand that he has asked for, he first gets
// some seconds to do what that has shown him.
struct WaitForTurnAction : WaitForAnotherTutorialCompletionAction {
    std::string _windowType;  // the window that the lesson is about; empty for a lesson about the board
    double _since = 0, _lastAnswer = -std::numeric_limits<double>::infinity();

    // Whether another window is open. A lesson about that one should be able to speak first.
    bool IsHeElsewhere() const {
        const UiWindowBase* window = Get<UILayerService>().TopWindow();
        return window && window->Type().Name() != _windowType && Get<TutorialService>().MainTutorial() != ParentInfo;
    }
    bool IsHeard() const {
        const auto& sequence = Get<IGameSequenceService>();
        const auto& speech = Get<IUiManager>().InstanceOf<SmallDialogueViewModel>();
        if (speech.Owner().IsActive() && speech.Source != ID()) return false;
        if (sequence.AdditionalQueue().IsPlaying() || !sequence.AdditionalQueue().IsEmpty()) return false;
        const UiWindowBase* window = Get<UILayerService>().TopWindow();
        return !sequence.IsPlayerBusy() || (window && window->Type().Name() == _windowType);
    }
    bool HasHadTime() const {
        constexpr double kBreath = 2;
        return FrameLoop::Current().Clock().Time > std::max(Get<LessonHistory>().LastHeard(), _lastAnswer) + kBreath;
    }
    void OnStart() override { _since = FrameLoop::Current().Clock().Time; }
    void Process(float) override {
        if (Get<TutorialService>().IsAnswering()) _lastAnswer = FrameLoop::Current().Clock().Time;
        if (!Get<PlayerPace>().LetsLessonIn(std::max(_since, Get<LessonHistory>().LastHeard()))) {
            // While the lesson still waits, automatic windows may come.
            auto& tutorials = Get<TutorialService>();
            if (tutorials.MainTutorial() == ParentInfo) tutorials.SetMainTutorial(nullptr);
            return;
        }
        if (IsHeElsewhere() || !HasHadTime() || !TakeMainRole() || !IsHeard()) return;
        Get<LessonHistory>().BeginTurn(*ParentInfo);
        Finish();
    }
    WAITING_ACTION(WaitForTurnAction, "Common/Wait for its turn", _windowType)
};

struct EndMainTutorialAction : TutorialAction {
    void Process(float) override {
        Get<TutorialService>().SetMainTutorial(nullptr);
        Finish();
    }
    ACTION(EndMainTutorialAction, "End main tutorial")
};

struct AbortFindTutorialAction : TutorialAction {
    void OnStart() override { Get<TutorialFindService>().AbortTutorial(*ParentInfo); }
    ACTION(AbortFindTutorialAction, "Common/Abort tutorial")
};

// Checks after the delay whether that step of a find tutorial still runs, and fails if not.
struct CheckActionFinishAction : TutorialAction {
    std::string action;  // the name of the step
    float delay = 0;
    float _currentTime = 0;

    void Process(float deltaTime) override {
        _currentTime += deltaTime;
        if (_currentTime <= delay) return;
        const auto& running = Get<TutorialFindService>().ActiveTutorialActions();
        FinishOrFail(std::ranges::count(running, action, &TutorialAction::GUID) > 0);
    }
    DECIDING_ACTION(CheckActionFinishAction, "Common/Check action finish", action, delay)
};

// The level is loaded in the next frame, so the steps that follow this one at once still run.
struct LoadLevelAction : TutorialAction {
    std::string levelID;

    static Task<> LoadNextFrame(Ref<TutorialHelper> scene, IMapLoadingQueueService* travel, std::string level) {
        co_await NextFrame();
        if (scene) co_await travel->Load(level);
    }
    void OnStart() override {
        LoadNextFrame(Helper(), &Get<IMapLoadingQueueService>(), levelID).Forget();
        Finish();
    }
    ACTION(LoadLevelAction, "Misc/Load level", levelID)
};

}  // namespace game::tutorial
