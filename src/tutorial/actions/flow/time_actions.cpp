#include <algorithm>

#include "tutorial/actions/define_action.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/running/lesson_history.h"
#include "tutorial/running/tutorial_service.h"
#include "ui/dialogues/small_dialogue_view_model.h"
#include "ui/layers/ui_layer_service.h"
#include "ui/windows/i_ui_manager.h"

namespace game::tutorial {

using namespace engine;

struct SkipFramesAction : TutorialAction {
    int frameCount = 1;
    int _skippedCount = -1;

    void Process(float) override { FinishIf(++_skippedCount >= frameCount); }
    bool ShouldSkip() const override { return _skippedCount < frameCount; }
    WAITING_ACTION(SkipFramesAction, "Common/Skip frames", frameCount)
};

// A frame counts several times if the runner needs several passes for it.
struct WaitTimeAction : TutorialAction {
    float duration = 0;
    float currentTime = 0;

    void Process(float deltaTime) override {
        currentTime += deltaTime;
        FinishIf(currentTime > duration);
    }
    WAITING_ACTION(WaitTimeAction, "Common/Wait time", duration)
};

// Stands in the branch that ends a lesson when the player doesn't follow it. It finishes at once if he plays on, and
// else when the time is over, which is always long enough to read what the lesson says. Time doesn't count while a
// window that he has opened covers the lesson, or while another hand shows what he has asked for. It starts again at
// each new step of the lesson, and is longer if he has tried what the hand shows.
struct WaitUntilIgnoredAction : TutorialAction {
    float duration = 0;
    float _ignored = 0;
    int _windowsBelow = 0;
    std::weak_ptr<TutorialAction> _latestStep;

    int OpenWindows() const { return Get<UILayerService>().OpenWindows(); }
    float ReadingTime() const {
        const auto& speech = Get<IUiManager>().InstanceOf<SmallDialogueViewModel>();
        return speech.Owner().IsActive() && speech.Source == ID() ? speech.ReadingTime() : 0;
    }
    void OnStart() override { _windowsBelow = OpenWindows(); }
    void Process(float deltaTime) override {
        std::shared_ptr<TutorialAction> latest = Get<TutorialService>().LatestStepOf(*ParentInfo);
        if (_latestStep.lock() != latest) _ignored = 0;
        _latestStep = latest;
        if (OpenWindows() <= _windowsBelow && (IsAnswer() || !Helper().IsAnswering())) _ignored += deltaTime;
        auto& history = Get<LessonHistory>();
        constexpr float kForTries = 3;
        const float patience = std::max(duration, ReadingTime());
        const bool isNotNow = history.PlaysOn(*ParentInfo) && OpenWindows() <= _windowsBelow;
        const bool isTrying = history.SecondsSinceTry() <= patience && _ignored <= kForTries * patience;
        if (!isNotNow && (_ignored <= patience || isTrying)) return;
        history.GiveUp(*ParentInfo);
        Finish();
    }
    WAITING_ACTION(WaitUntilIgnoredAction, "Common/Wait until ignored", duration)
};

}  // namespace game::tutorial
