/*
 * Plays the sweet machine and opens it when its button has a badge. Tokens and free spins both
 * keep him playing; when they run out, he turns to the pass if it shows a badge.
 */
#include "liveops/events/sweets/dovoredo_varu_service.h"
#include "support/game/casual_player.h"

using namespace engine;
using namespace game;

// He spins for as long as he has tokens, and watches each spin.
HABIT(Window, "sweet machine") {
    if (!player.Hands.Sees("SweetMachine/Panel") || player.Hands.CountSeen("Panel") > 1) return false;
    DovoredoVaruProcessor* luck = player.Run.Get<DovoredoVaruService>().GetActiveProcessor();
    if (!luck || !luck->IsPlayable()) return false;
    // Added up, because either is enough for a spin: no tokens and 2 free spins still let him
    // play.
    if (luck->SlotMachine().CurrencyAmount() + luck->SlotMachine().FreeSpinsAmount() == 0)
        return player.Hands.Sees("Buttons/Pass/Badge") && player.Press({"Buttons/Pass"});
    if (!player.Press({"Controls/Spin"})) return false;
    while (!luck->CanBeCompleted()) player.Run.Wait(0.5f);
    return true;
}

HABIT(Claim, "sugar tokens") { return player.Hands.Sees("SweetsButton/Body/Badge") && player.Press({"SweetsButton"}); }
