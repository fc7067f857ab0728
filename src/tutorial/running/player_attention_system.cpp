#include "tutorial/running/player_attention_system.h"

#include "board/input/i_event_handler.h"
#include "engine/input/input.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/running/tutorial_service.h"
#include "ui/dialogues/small_dialogue_view_model.h"
#include "ui/sequence/player_pace.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

using namespace engine;

void PlayerAttentionSystem::DoUpdate(float deltaTime) {
    constexpr double kAway = 300;  // whoever comes back then begins a new visit
    const Input& input = Input::Current();
    _turn.SinceOther += deltaTime;
    _turn.SinceTry += deltaTime;
    if (input.SecondsAtRest() > kAway) _passedOver.clear();
    if (_board.MainPointer().DragActive()) _pace.OnBoardTouched();

    // One that had nothing to show has ended in the frame in which it began.
    if (_turn.Lesson && !_turn.HasSpoken) {
        _turn.HasSpoken = HasTurn(*_turn.Lesson);
        if (!_turn.HasSpoken) _turn = {};
    }
    for (const Touch& touch : input.Touches()) {
        if (touch.Phase == TouchPhase::Began) OnPress(touch.Position);
    }
    if (input.WentDown(MouseButton::Left)) OnPress(input.MousePosition());
}

void PlayerAttentionSystem::OnPress(Vector2 point) {
    if (!_turn.Lesson || (HasTurn(*_turn.Lesson) && !IsAnythingShown())) return;
    if (_hands.IsPointingNear(point)) {
        _turn.SinceTry = 0;
        if (!_turn.HasRefused) _turn.OtherTouches = 0;
        _turn.HasFollowed = true;
        return;
    }
    if (_turn.OtherTouches++ == 0) _turn.SinceOther = 0;
    _turn.HasDoneOther = true;
}

bool PlayerAttentionSystem::HasTurn(const TutorialInfo& lesson) const { return _tutorials.MainTutorial() == &lesson; }

bool PlayerAttentionSystem::IsAnythingShown() const {
    return _hands.IsShowingHand() || _ui.InstanceOf<SmallDialogueViewModel>().Owner().IsActive();
}

void PlayerAttentionSystem::BeginTurn(const TutorialInfo& lesson) {
    if (_turn.IsPassedOver()) ++_passedOver[_turn.Lesson];
    _turn = {.Lesson = &lesson};
}

void PlayerAttentionSystem::Refuse(const TutorialInfo& lesson) {
    if (_turn.Lesson != &lesson) return;
    if (!_turn.HasRefused) _turn.SinceOther = 0;
    _turn.OtherTouches = kSomeTouches;
    _turn.HasRefused = _turn.HasDoneOther = true;
}

void PlayerAttentionSystem::GiveUp(const TutorialInfo& lesson) {
    if (_turn.Lesson == &lesson) _turn.HasFollowed = false;
}

bool PlayerAttentionSystem::PlaysOn(const TutorialInfo& lesson) const {
    constexpr float kAWhile = 4;
    return _turn.Lesson == &lesson && HasTurn(lesson) && _turn.OtherTouches >= kSomeTouches &&
           _turn.SinceOther > kAWhile;
}

int PlayerAttentionSystem::TimesPassedOver(const TutorialInfo& lesson) const {
    const auto before = _passedOver.find(&lesson);
    const bool isLatest = _turn.Lesson == &lesson && _turn.IsPassedOver();
    return (before == _passedOver.end() ? 0 : before->second) + (isLatest ? 1 : 0);
}

}  // namespace game
