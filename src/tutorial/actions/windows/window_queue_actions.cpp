// Closes windows, and lets windows that wait in the queue come.
#include "engine/binding/member_binding.h"
#include "engine/ui/widgets/button.h"
#include "tutorial/actions/windows/element_action.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/sequence/i_game_sequence_service.h"
#include "ui/sequence/window_queue_processor.h"
#include "ui/windows/ui_window_base.h"

namespace game::tutorial {

using namespace engine;

struct LockWindowQueueAction : TutorialAction {
    float duration = 0;
    bool autoUnlock = false;

    void OnStart() override {
        WindowQueueProcessor& queue = Get<GameUIViewModel>().QueueProcessor();
        if (autoUnlock) queue.IsLocked = false;
        queue.AddDelay(duration);
        Finish();
    }
    ACTION(LockWindowQueueAction, "UI/Lock window queue", duration, autoUnlock)
};

struct SetWindowQueueStateAction : TutorialAction {
    bool isLocked = false;

    void OnStart() override {
        Get<GameUIViewModel>().QueueProcessor().SetState(isLocked);
        Finish();
    }
    ACTION(SetWindowQueueStateAction, "UI/Window queue state", isLocked)
};

// Automatic windows with these priorities no longer wait for the end of the main tutorial. The step takes one pass
// more, so that they can open.
struct AllowWindowsQueuePriorities : TutorialAction {
    std::vector<int> priorities;
    bool _isNextFrame = false;

    void OnStart() override { Get<IGameSequenceService>().PushToAdditionalQueue(priorities); }
    void Process(float) override { FinishIf(std::exchange(_isNextFrame, true)); }
    WAITING_ACTION(AllowWindowsQueuePriorities, "UI/Show from queue", priorities)
};

// If there is no such window, the step never ends.
struct CloseWindowAction : ExtendedTutorialAction {
    std::string windowType, windowID;

    void OnInit() override {
        auto* window = dynamic_cast<UiWindowBase*>(NeedWindow(windowType, windowID));
        if (!window) return;
        window->Close();
        Finish();
    }
    ACTION(CloseWindowAction, "Common/UI/Close window", windowType, windowID)
};

// The button then does only what its template says.
struct ClearButtonClickAction : ExtendedTutorialAction {
    std::string _windowType, _windowID, _buttonPath, _buttonName;
    Ref<Button> _button;

    void OnInit() override {
        ViewModelBehaviour* window = NeedWindow(_windowType, _windowID);
        Object* element = window ? FindElement(window->Owner(), _buttonPath, _buttonName) : nullptr;
        if (element) _button = element->Get<Button>();
    }
    void OnStart() override {
        if (!_button) return FinishWithError("Can't find button " + Colored(_buttonPath + " " + _buttonName, "yellow"));
        _button->Clicked.Clear();
        for (const auto& component : _button->Owner().Components()) {
            if (auto* binding = dynamic_cast<MemberBinding*>(component.get())) binding->Reconnect();
        }
        Finish();
    }
    ACTION(ClearButtonClickAction, "Common/UI/Clear button click", _windowType, _windowID, _buttonPath, _buttonName)
};

}  // namespace game::tutorial
