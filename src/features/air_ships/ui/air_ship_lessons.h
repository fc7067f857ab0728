#pragma once

#include "features/air_ships/i_air_ship_lessons.h"

namespace game {

class AirShipServiceAdapter;
class PaidIslandAirShipsSystem;

class AirShipLessons final : public IAirShipLessons {
public:
    AirShipLessons(AirShipServiceAdapter& airShips, PaidIslandAirShipsSystem& system)
        : _airShips(airShips), _system(system) {}

    LevelObjectView* FirstAirShip() const override;
    LevelObjectView* FirstPurchasedIsland() const override;
    std::optional<ShipState> StateOfAirShip(std::string_view areaId) const override;
    void SetInputLock(bool isLocked) override;

private:
    const AirShipServiceAdapter& _airShips;
    PaidIslandAirShipsSystem& _system;
};

}  // namespace game
