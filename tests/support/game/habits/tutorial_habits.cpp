#include "board/moving/move_limiter.h"
#include "support/game/casual_player.h"
#include "support/game/game_run.h"
#include "support/game/scripted_player.h"
#include "support/game/tutorial_stage.h"
#include "tutorial/helper/tutorial_helper.h"

using namespace game;

HABIT_OF(Anyone, Lesson, "dialogue") {
    // If another window has opened meanwhile, he answers that first.
    if (!player.Hands.Sees("Dialogue/Next") || (player.HasJustMissed && player.Hands.Sees("Panel"))) return false;
    for (int tap = 0; tap < 20 && player.Press({"Dialogue/Next"}); ++tap) player.Run.Wait(1);
    return true;
}

HABIT_OF(Anyone, Lesson, "tap to go on") {
    return player.Hands.IsOnTop("ClickWindow") && player.Press({"ClickWindow/Panel/Anywhere"});
}

HABIT(Lesson, "hand") {
    // A locked board shows that the hand will appear soon.
    if (!player.Run.Get<IMoveLimiter>().TargetPositions().empty()) player.Run.Wait(1.5f);
    // If another window has opened meanwhile, he answers that first.
    if (player.HasJustMissed && player.Hands.Sees("Panel")) return false;
    if (!FollowHand(player.Run, player.Hands)) return false;
    // After a tap on the board, the hand may point at a button.
    player.Run.Wait(0.5f);
    if (!player.Run.Get<TutorialHelper>().SpawnedUIMarkers.empty()) FollowHand(player.Run, player.Hands);
    return true;
}
