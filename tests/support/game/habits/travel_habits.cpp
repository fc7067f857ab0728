#include "save/constants.h"
#include "save/sections/player_data.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "support/game/casual_player.h"
#include "support/game/game_run.h"
#include "support/game/scripted_player.h"

using namespace game;

namespace {

bool IsAtHome(CasualPlayer& player) {
    return player.Run.Get<PlayerDataProvider>().Data->MapLevelId == Constants::kMainMap;
}

}  // namespace

// He follows a badge to another map, and sails home when nothing is left to do there.
HABIT(Refill, "travel") {
    return (!IsAtHome(player) || player.Hands.Sees("TravelButton/Badge")) && player.Press({"TravelButton"});
}

// What takes a few seconds doesn't send him home.
HABIT(Produce, "watch") {
    if (IsAtHome(player)) return false;
    for (const EntityPtr& entity : player.Usable()) {
        const auto* timer = entity->Find<IUpdatableEntity>();
        if (!timer || !timer->IsActive || timer->TimeLeft > 3) continue;
        player.Run.Wait(timer->TimeLeft + 0.5f);
        if (timer->IsFinished) player.Tap(*entity);
        return true;
    }
    return false;
}

HABIT(Window, "travel window") {
    if (!player.Hands.IsOnTop("MapLevels") || !player.Press({"MainLevel/Words/Go", "ZooLevel/Words/Go"})) return false;
    player.Run.Wait(2);
    return true;
}
