#pragma once

#include "controllers/ui/dialogue_windows.h"
#include "framework/routes/base_controller.h"
#include "ui/sequence/ui_service.h"

namespace game {

// Answers the routes of IUIController. The work is done by several classes, one for each topic, which also listen to
// the events that open their windows. A feature binds its own with BindRoute. A task ends when its window is queued,
// not when that closes.
class UIController final : public BaseController {
public:
    UIController(AppRouter& router, UIService& ui, engine::Lazy<DialogueWindows> dialogues,
                 engine::All<BoundRoute> topics);

    template <class T>
    GameActionPtr ShowWindow(std::function<void(T&)> onOpen = {}, int priority = kInputPriority) {
        return _ui.ShowWindow<T>(std::move(onOpen), priority);
    }
    GameActionPtr ShowWindow(WindowType windowType, std::unique_ptr<ICompleteAction> completeAction, int priority);

    GameActionPtr ShowDialogue(const std::string& dialogueId, int priority = kAdditionalPriority);
    engine::Task<> ShowSmallDialogue(std::string id, TutorialDialoguePosition position, int replicaIndex,
                                     TutorialDialogueHiddenPanels hiddenPanels);

private:
    UIService& _ui;
    engine::Lazy<DialogueWindows> _dialogues;
};

}  // namespace game
