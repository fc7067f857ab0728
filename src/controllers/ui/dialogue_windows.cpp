/*
 * Shows full dialogues through the game sequence and small ones directly as windows. A small
 * dialogue also hides HUD panels, chosen by the caller or derived from its position. The finish
 * events of both kinds end in OnDialogueFinished, which brings the panels back unless another
 * dialogue popup is still in the sequence.
 */
#include "controllers/ui/dialogue_windows.h"

#include "framework/events/catalogue/ui_events.h"
#include "framework/events/i_event_router.h"
#include "ui/dialogues/dialogue_popup_view_model.h"
#include "ui/dialogues/small_dialogue_view_model.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/panels/game_ui_animation_controller.h"
#include "ui/sequence/i_game_sequence_service.h"
#include "ui/windows/ui_windows_service.h"

namespace game {

using namespace engine;

namespace {

// Gives the panels to hide when the caller asked for Default: none for Top, the right ones for
// Center and all for any other position. It never returns Default itself, so the switch in
// ShowSmallDialogue always gets a concrete choice from it.
TutorialDialogueHiddenPanels PanelsCoveredAt(TutorialDialoguePosition position) {
    switch (position) {
        case TutorialDialoguePosition::Top: return TutorialDialogueHiddenPanels::None;
        case TutorialDialoguePosition::Center: return TutorialDialogueHiddenPanels::Right;
        default: return TutorialDialogueHiddenPanels::All;
    }
}

}  // namespace

DialogueWindows::DialogueWindows(IEventRouter& events, GameUIViewModel& hud, IGameActionCreator& actions,
                                 IGameSequenceService& sequence, UIWindowsService& windows, DialoguesService& dialogues)
    : _hud(hud), _actions(actions), _sequence(sequence), _windows(windows), _dialogues(dialogues) {
    // One handler serves both events and ignores the dialogue's id. It captures this, so the
    // subscriptions must not outlive the object; _subscriptions holds them for that reason.
    auto onFinished = [this](const std::string&) { OnDialogueFinished(); };
    events.Get<DialogueFinishedEvent>().Subscribe(onFinished).AddTo(_subscriptions);
    events.Get<SmallDialogueFinishedEvent>().Subscribe(onFinished).AddTo(_subscriptions);
}

GameActionPtr DialogueWindows::ShowDialogue(const std::string& dialogueId, int priority) {
    GameActionPtr action = _actions.ShowDialogue(dialogueId, priority);
    // The action is queued here already. The caller gets it to follow it, not to schedule it
    // again.
    _sequence.Schedule(action);
    return action;
}

// The id is taken by value because the coroutine suspends while the window opens, and a reference
// could dangle by then.
Task<> DialogueWindows::ShowSmallDialogue(std::string id, TutorialDialoguePosition position, int replicaIndex,
                                          TutorialDialogueHiddenPanels hiddenPanels) {
    Replicas replicas = _dialogues.GetDialogueData(id);
    Ref<SmallDialogueViewModel> window = co_await _windows.ShowInstanceAsync<SmallDialogueViewModel>();
    window->SetData(id, std::move(replicas), position, replicaIndex);

    using enum TutorialDialogueHiddenPanels;
    GameUIAnimationController& panels = _hud.AnimationController();
    // An explicit None keeps the panels even where the position would hide some. For example,
    // Default at Center becomes Right, but None at Center hides nothing. Values can't be combined:
    // Left | Right would be 3, which matches no case and throws.
    switch (hiddenPanels == Default ? PanelsCoveredAt(position) : hiddenPanels) {
        case Left: panels.HideLeftPanels(); break;
        case Right: panels.HideRightPanels(); break;
        case All: panels.HideAll(); break;
        case None: break;
        default: throw std::out_of_range("hiddenPanels");
    }
}

void DialogueWindows::OnDialogueFinished() {
    // With a further dialogue popup waiting, the panels stay away, so that they don't return for a
    // moment between two dialogues.
    if (!_sequence.ContainsWindow(WindowType::Of<DialoguePopupViewModel>())) _hud.AnimationController().ShowAll();
}

}  // namespace game
