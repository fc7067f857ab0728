// Waits until windows are opened or closed.
#include "engine/strings/strings.h"
#include "liveops/events/i_main_event_lessons.h"
#include "tutorial/actions/define_action.h"
#include "ui/sequence/i_game_sequence_service.h"
#include "ui/windows/ui_window_base.h"
#include "ui/windows/ui_window_manager.h"

namespace game::tutorial {

using namespace engine;

struct WaitWindowOpenedAction : TutorialAction {
    std::string _windowName;  // a part of the name of the window's object

    virtual bool Counts(const UiWindowBase&) const { return true; }
    void OnStart() override {
        On(Get<UiWindowManager>().WindowOpened,
           [this](UiWindowBase& window) { FinishIf(Contains(window.Owner().Name, _windowName) && Counts(window)); });
    }
    WAITING_ACTION(WaitWindowOpenedAction, "Wait/Window opened", _windowName)
};

struct WaitActiveLotteryWindowOpenedAction : WaitWindowOpenedAction {
    bool Counts(const UiWindowBase& window) const override {
        return window.Type().Name() == "LotteryViewModel" && Get<IMainEventLessons>().IsSandActive();
    }
    WAITING_ACTION(WaitActiveLotteryWindowOpenedAction, "Wait/Window of the active lottery opened", _windowName)
};

// A window that is neither shown nor waits in the additional or the auto queue counts as closed.
struct WaitWindowClosedAction : ExtendedTutorialAction {
    std::string _windowName;  // the name of the window's class
    std::string _windowID;

    void OnStart() override {
        auto* window = dynamic_cast<UiWindowBase*>(FindWindow(_windowName, _windowID));
        if (!window) return LogError(Format("Can't find window of type {0} and id {1}", _windowName, _windowID), Place);
        if (!window->Owner().IsSwitchedOn() && !Get<IGameSequenceService>().ContainsWindow(window->Type()))
            return Finish();
        On(window->OnClose, [this](UiWindowBase&) { Finish(); });
    }
    WAITING_ACTION(WaitWindowClosedAction, "Wait/Window closed", _windowName, _windowID)
};

struct WaitForEmptyWindowQueueAction : TutorialAction {
    void Process(float) override {
        const SequenceQueue& queue = Get<IGameSequenceService>().AdditionalQueue();
        FinishIf(!queue.IsPlaying() && queue.IsEmpty());
    }
    WAITING_ACTION(WaitForEmptyWindowQueueAction, "Wait/Empty window queue")
};

}  // namespace game::tutorial
