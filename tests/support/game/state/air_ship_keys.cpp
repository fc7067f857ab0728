/*
 * Reports the state of the airships to tests: "back" if a ship's state is Rewards, "away" for any
 * other state.
 */
#include "features/air_ships/air_ship_service.h"
#include "support/game/game_run.h"
#include "support/game/game_state_json.h"

using namespace engine;
using namespace game;

// Of the loaded map, by area.
STATE_KEY("airships", Lasting) {
    Json airShips = Json::Object{};
    for (const AirShipPtr& airShip : run.Get<AirShipService>().AirShips())
        airShips[airShip->AreaId] = airShip->State == ShipState::Rewards ? "back" : "away";
    return airShips;
}
