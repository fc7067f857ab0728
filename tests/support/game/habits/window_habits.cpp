#include "support/game/casual_player.h"

using namespace engine;
using namespace game;

HABIT(Window, "level up") {
    if (!player.Hands.Sees("LevelUp/Panel")) return false;
    player.Run.Wait(2);
    player.Press({"Collect"});
    player.Run.Wait(1);
    return true;
}

HABIT(AnyWindow, "close") { return player.Hands.Sees("Close") && player.Press({"Close"}); }
