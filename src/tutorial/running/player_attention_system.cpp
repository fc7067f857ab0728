#include "tutorial/running/player_attention_system.h"

#include "board/input/i_event_handler.h"
#include "engine/input/input.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/running/lesson_history.h"
#include "ui/dialogues/small_dialogue_view_model.h"
#include "ui/sequence/player_pace.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

using namespace engine;

void PlayerAttentionSystem::DoUpdate(float) {
    constexpr double kAway = 300;
    const Input& input = Input::Current();
    if (input.SecondsAtRest() > kAway) _lessons.BeginVisit();
    if (_board.MainPointer().DragActive()) _pace.OnBoardTouched();
    for (const Touch& touch : input.Touches()) {
        if (touch.Phase == TouchPhase::Began) OnPress(touch.Position);
    }
    if (input.WentDown(MouseButton::Left)) OnPress(input.MousePosition());
}

void PlayerAttentionSystem::OnPress(Vector2 point) {
    // A lesson that shows nothing just now asks nothing of him.
    if (_lessons.IsInTurn() && !IsAnythingShown()) return;
    _hands.IsPointingNear(point) ? _lessons.OnTry() : _lessons.OnOtherTouch();
}

bool PlayerAttentionSystem::IsAnythingShown() const {
    return _hands.IsShowingHand() || _ui.InstanceOf<SmallDialogueViewModel>().Owner().IsActive();
}

}  // namespace game
