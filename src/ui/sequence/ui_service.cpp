/*
 * Turns requests for windows, dialogues and effects into actions from the creator and hands them
 * to the sequencer. ShowWindow schedules a single action at once, while a SequenceBuilder collects
 * steps in one GameSequence that waits until BuildAndSchedule.
 */
#include "ui/sequence/ui_service.h"

#include "liveops/framework/ui/windows/base_live_ops_window.h"
#include "ui/sequence/actions/open_window_action.h"
#include "ui/sequence/i_game_sequence_service.h"

namespace game {

using SequenceBuilder = UIService::SequenceBuilder;

GameActionPtr UIService::ShowWindow(WindowType windowType, std::unique_ptr<ICompleteAction> completeAction,
                                    int priority) {
    GameActionPtr action = _creator.OpenWindow(windowType, std::move(completeAction), priority);
    _sequencer.Schedule(action);
    // It starts in the next tick at the earliest, so the caller can still set its Subject or
    // OnSeen.
    return action;
}

// Looks only at what the auto queue is playing, either a window by itself or one inside a
// sequence; pending windows don't count.
bool UIService::IsLiveOpsWindowOpened(WindowType windowType) const {
    auto showsIt = [windowType](const OpenWindowAction& action) {
        // Before the window exists, the cast gets null and yields null, so the type is never read
        // from a missing window.
        return !action.IsFinished() && dynamic_cast<BaseLiveOpsWindow*>(action.Window.Get()) &&
               action.Window->Type() == windowType;
    };
    GameAction* current = _sequencer.AutoQueue().CurrentAction().get();
    if (auto* window = dynamic_cast<OpenWindowAction*>(current)) return showsIt(*window);
    auto* sequence = dynamic_cast<GameSequence*>(current);
    return sequence && sequence->TryGetAction<OpenWindowAction>(showsIt);
}

SequenceBuilder& SequenceBuilder::Create(int priority) {
    _sequence = std::make_shared<GameSequence>(priority);
    return *this;
}

SequenceBuilder& SequenceBuilder::ShowWindow(WindowType windowType, std::unique_ptr<ICompleteAction> completeAction) {
    // The step takes the priority of the sequence, so Create must come first.
    return Append(_creator.OpenWindow(windowType, std::move(completeAction), _sequence->Priority));
}

SequenceBuilder& SequenceBuilder::ShowDialogue(const std::string& dialogueId, int priority) {
    return Append(_creator.ShowDialogue(dialogueId, priority));
}

SequenceBuilder& SequenceBuilder::MoveCameraTo(EntityPtr entity) {
    return Append(_creator.MoveCameraTo(std::move(entity)));
}

SequenceBuilder& SequenceBuilder::MoveCameraTo(std::shared_ptr<Area> area) {
    return Append(_creator.MoveCameraTo(std::move(area)));
}

SequenceBuilder& SequenceBuilder::ShowWorldMarker(EntityPtr entity, engine::Vector2 offset, float duration,
                                                  float angle) {
    // Duration and offset change places here to match the creator's order.
    return Append(_creator.ShowWorldMarker(std::move(entity), duration, offset, angle));
}

SequenceBuilder& SequenceBuilder::PlayEffect(std::function<void()> effect, float duration) {
    return Append(_creator.PlayEffect(std::move(effect), duration));
}

SequenceBuilder& SequenceBuilder::ExecuteActionWithDelay(std::function<void()> callback, float delay) {
    return Append(_creator.ExecuteWithDelayAction(std::move(callback), delay));
}

// Applies to the step appended last, not to the whole sequence, so call it right after that step.
SequenceBuilder& SequenceBuilder::About(Subject subject) {
    _sequence->LastStep().Subject = std::move(subject);
    return *this;
}

// The builder keeps its pointer, so Build still returns the same sequence afterwards, as
// ShowOnBoard needs.
void SequenceBuilder::BuildAndSchedule() const { _sequencer.Schedule(_sequence); }

SequenceBuilder& SequenceBuilder::Append(GameActionPtr action) {
    _sequence->Append(std::move(action));
    return *this;
}

}  // namespace game
