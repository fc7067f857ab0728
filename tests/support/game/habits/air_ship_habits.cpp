#include <algorithm>

#include "engine/scene/object.h"
#include "engine/space/collider.h"
#include "features/air_ships/views/air_ship_service_adapter.h"
#include "features/air_ships/views/air_ship_view.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "save/config/world/map_configs.h"
#include "simulation/game_state.h"
#include "support/game/casual_player.h"

using namespace engine;
using namespace game;

// In the middle of its picture.
HABIT(Claim, "airship") {
    for (const auto& airShip : player.Run.Get<AirShipServiceAdapter>().AirShipViews) {
        if (airShip->State() != ShipState::Rewards) continue;
        const Vector2 middle = airShip->Owner().Get<Collider>()->Offset;
        player.Hands.Tap(player.Hands.Reach(airShip->Owner().Position() + Vector3(middle)));
        player.Run.Wait(1);
        return true;
    }
    return false;
}

HABIT(Window, "airship's parcel") {
    if (!player.Hands.Sees("AirShipParcel/Panel")) return false;
    // Unwraps it in a single move: since it changes nothing that he owns, single taps would seem to have no effect.
    for (int taps = 0; taps < 4 && player.Hands.Sees("AirShipParcel/Panel"); ++taps) {
        player.Press({"AirShipParcel/Panel/Content/Next"});
        player.Run.Wait(1.2f);
    }
    return true;
}

HABIT(Window, "islet") { return player.Hands.Sees("PaidArea/Panel") && player.Press({"Take"}); }

HABIT(Goal, "islet") {
    for (const auto& area : player.Run.Get<GameState>().Areas) {
        if (area->Config->AreaUnlockType != AreaUnlockType::IAP || !area->IsRevealed() || area->IsUnlocked()) continue;
        player.Hands.TapCell(area->Cells().front()->Position());
        return true;
    }
    return false;
}
