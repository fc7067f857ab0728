#include "save/constants.h"
#include "save/sections/player_data.h"
#include "support/game/casual_player.h"
#include "support/game/game_run.h"
#include "support/game/scripted_player.h"

// He follows a badge to another map, and sails home when nothing is left to do there.
HABIT(Refill, "travel") {
    bool isAtHome = player.Run.Get<game::PlayerDataProvider>().Data->MapLevelId == game::Constants::kMainMap;
    return (!isAtHome || player.Hands.Sees("TravelButton/Badge")) && player.Press({"TravelButton"});
}

HABIT(Window, "travel window") {
    if (!player.Hands.Sees("MapLevels/Panel") || !player.Press({"MainLevel/Words/Go", "ZooLevel/Words/Go"}))
        return false;
    player.Run.Wait(2);
    return true;
}
