// What the characters say, in the small dialogue or in the dialogue window.
#include "controllers/ui/dialogue_windows.h"
#include "tutorial/actions/define_action.h"
#include "ui/dialogues/small_dialogue_view_model.h"
#include "ui/windows/i_ui_manager.h"

namespace game::tutorial {

using namespace engine;

// The small dialogue stays open until another action changes or closes it.
struct SpeechAction : ElementKeyTutorialAction {
    // Named in the ACTION line of both derived kinds, since only they are registered. Say passes
    // it on unchanged.
    TutorialDialogueHiddenPanels panelsToHide{};

    // Marks the view model with this action's ID() before it asks for the dialogue. Forget() drops
    // the result, so Say returns without waiting and the callers can finish in the same OnStart.
    void Say(const std::string& dialogueId, TutorialDialoguePosition position, int replicaIndex) const {
        Get<IUiManager>().InstanceOf<SmallDialogueViewModel>().Source = ID();
        Get<DialogueWindows>().ShowSmallDialogue(dialogueId, position, replicaIndex, panelsToHide).Forget();
    }
};

struct ShowDialogAction : SpeechAction {
    std::string _dialogID;
    TutorialDialoguePosition _position{};
    int replicaIndex = 0;

    void OnStart() override {
        Say(_dialogID, _position, replicaIndex);
        Finish();
    }
    ACTION(ShowDialogAction, "Dialogues/Show small dialogue", _dialogID, _position, replicaIndex, panelsToHide)
};

// Takes both the dialogue and the replica's index from the element behind the key, so neither is a
// field here.
struct ShowDialogFromKeyAction : SpeechAction {
    std::string dialogKey;
    TutorialDialoguePosition position{};

    void OnStart() override {
        // Without an element nothing is said, but the action still finishes and doesn't hold up
        // the lesson.
        if (auto* line = GetElement<SmallDialogueTutorialElement>(dialogKey))
            Say(line->DialogueID, position, line->DialogueIndex);
        Finish();
    }
    ACTION(ShowDialogFromKeyAction, "Dialogues/Show small dialogue from key", dialogKey, position, panelsToHide)
};

struct ShowNextReplicaAction : TutorialAction {
    void OnStart() override {
        // This is the same view model that Say uses, so it moves on whatever dialogue was shown
        // there last.
        Get<IUiManager>().InstanceOf<SmallDialogueViewModel>().ShowNextReplica();
        Finish();
    }
    ACTION(ShowNextReplicaAction, "Dialogues/Show next replica")
};

struct HideDialogAction : TutorialAction {
    void OnStart() override {
        auto& dialogue = Get<IUiManager>().InstanceOf<SmallDialogueViewModel>();
        // The dialogue may already be closed, for example by another action. Then there is nothing
        // to do and the step just finishes.
        if (dialogue.Owner().IsActive()) dialogue.Close();
        Finish();
    }
    ACTION(HideDialogAction, "Hide dialogue")
};

// Opens the dialogue window when its turn comes, and waits until it has been closed.
struct DialoguePopupAction : ElementKeyTutorialAction {
    // Empty until Queue has succeeded. Process relies on that to tell "not queued" from "still
    // open".
    GameActionPtr _popup;

    void Queue(const std::string& dialogueId) {
        try {
            // An id that the call rejects with std::out_of_range leaves _popup empty, so Process
            // alone would wait for ever. That is why the handler ends the action.
            _popup = Get<DialogueWindows>().ShowDialogue(dialogueId, kAdditionalPriority);
        } catch (const std::out_of_range& unknown) {
            FinishWithError(unknown.what());
        }
    }
    void Process(float) override { FinishIf(_popup && _popup->IsFinished()); }
};

struct ShowQuestDialogAction : DialoguePopupAction {
    std::string dialogID;

    void OnStart() override { Queue(dialogID); }
    WAITING_ACTION(ShowQuestDialogAction, "Dialogues/Show dialogue", dialogID)
};

struct ShowQuestDialogFromKeyAction : DialoguePopupAction {
    std::string dialogKey;

    void OnStart() override {
        auto* element = GetElement<QuestDialogueTutorialElement>(dialogKey);
        // Without an element no popup is queued and Process would have nothing to wait for, so the
        // action has to finish here.
        element ? Queue(element->DialogueID) : Finish();
    }
    WAITING_ACTION(ShowQuestDialogFromKeyAction, "Dialogues/Show dialogue from key", dialogKey)
};

}  // namespace game::tutorial
