/*
 * Registers the bound routes as actions of one controller and forwards calls for windows and
 * dialogues to the services behind it. No state of its own changes after construction.
 */
#include "controllers/ui/ui_controller.h"

namespace game {

using namespace engine;

UIController::UIController(AppRouter& router, UIService& ui, Lazy<DialogueWindows> dialogues, All<BoundRoute> topics)
    : BaseController(router, typeid(UIController)), _ui(ui), _dialogues(dialogues) {
    // The routes come from the container, so a new topic needs a binding but no change here.
    AddActions(topics);
}

GameActionPtr UIController::ShowWindow(WindowType windowType, std::unique_ptr<ICompleteAction> completeAction,
                                       int priority) {
    return _ui.ShowWindow(windowType, std::move(completeAction), priority);
}

GameActionPtr UIController::ShowDialogue(const std::string& dialogueId, int priority) {
    // The first use through Lazy is what asks for the dialogues, not the constructor.
    return _dialogues->ShowDialogue(dialogueId, priority);
}

Task<> UIController::ShowSmallDialogue(std::string id, TutorialDialoguePosition position, int replicaIndex,
                                       TutorialDialogueHiddenPanels hiddenPanels) {
    return _dialogues->ShowSmallDialogue(std::move(id), position, replicaIndex, hiddenPanels);
}

}  // namespace game
