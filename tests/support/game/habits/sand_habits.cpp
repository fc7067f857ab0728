/*
 * Collects golden shells and plays the shell wheel, which he opens when its button shows a badge
 * with shells. With tickets he spins; without them he looks at the pass, if that has a badge.
 */
#include "liveops/events/sand/lottery_service.h"
#include "support/game/casual_player.h"

using namespace engine;
using namespace game;

HABIT(Window, "a golden shell") {
    return player.Hands.Sees("GoldenShell/Panel") && player.Press({"GoldenShell/Panel/Content/Collect"});
}

HABIT(Window, "shell wheel") {
    // With a second panel in sight, another window has to be answered first.
    if (!player.Hands.Sees("ShellWheel/Panel") || player.Hands.CountSeen("Panel") > 1) return false;
    const LotteryProcessor* lottery = player.Run.Get<LotteryService>().GetActiveProcessor();
    if (!lottery) return false;
    if (lottery->TicketsCount() == 0) return player.Hands.Sees("Buttons/Pass/Badge") && player.Press({"Buttons/Pass"});
    if (!player.Press({"Buttons/Spin"})) return false;
    while (!lottery->CanBeCompleted()) player.Run.Wait(0.5f);
    // The spin can be completed by now, so his next move doesn't fall into the middle of it.
    return true;
}

HABIT(Claim, "lucky shells") {
    return player.Hands.Sees("WheelButton/Body/Badge/Shells") && player.Press({"WheelButton"});
}
