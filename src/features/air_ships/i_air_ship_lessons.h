#pragma once

#include <optional>
#include <string_view>

#include "save/sections/ship_state.h"

namespace game {

class LevelObjectView;

// What tutorials ask of the airships.
class IAirShipLessons {
public:
    virtual ~IAirShipLessons() = default;

    // Both are null when there is none.
    virtual LevelObjectView* FirstAirShip() const = 0;
    virtual LevelObjectView* FirstPurchasedIsland() const = 0;
    // Empty when no airship belongs to that area.
    virtual std::optional<ShipState> StateOfAirShip(std::string_view areaId) const = 0;
    // Taps on the paid islands.
    virtual void SetInputLock(bool isLocked) = 0;
};

}  // namespace game
