/*
 * Declares the service for both kinds of dialogue and the choice of panels that a small one hides.
 * Showing starts with a call, but the return of the panels is driven by events that the
 * constructor subscribes to, so the object must live as long as its dialogues.
 */
#pragma once

#include <string>

#include "engine/records/describe.h"
#include "engine/tasks/task.h"
#include "framework/disposables/disposable_collection.h"
#include "ui/sequence/i_game_action_creator.h"

namespace game {

class DialoguesService;
class GameUIViewModel;
class IEventRouter;
class IGameSequenceService;
class UIWindowsService;
enum class TutorialDialoguePosition;

// Default leaves the choice to the dialogue's position, while None is a decision to hide nothing.
// The values look like flags but are used as single choices.
enum class TutorialDialogueHiddenPanels { Default = 0, Left = 1, Right = 2, None = 4, All = 8 };
// A new enumerator must be added to this list too.
ENUM_NAMES(TutorialDialogueHiddenPanels, Default, Left, Right, None, All)

// Shows dialogues. The HUD's panels are hidden meanwhile, and come back after the last one.
class DialogueWindows final {
public:
    DialogueWindows(IEventRouter& events, GameUIViewModel& hud, IGameActionCreator& actions,
                    IGameSequenceService& sequence, UIWindowsService& windows, DialoguesService& dialogues);

    GameActionPtr ShowDialogue(const std::string& dialogueId, int priority);
    engine::Task<> ShowSmallDialogue(std::string id, TutorialDialoguePosition position, int replicaIndex,
                                     TutorialDialogueHiddenPanels hiddenPanels);

private:
    void OnDialogueFinished();

    GameUIViewModel& _hud;
    IGameActionCreator& _actions;
    IGameSequenceService& _sequence;
    UIWindowsService& _windows;
    DialoguesService& _dialogues;
    // Declared last and so destroyed first, while the references that the handlers use are still
    // members.
    DisposableCollection _subscriptions;
};

}  // namespace game
