#include "features/air_ships/ui/air_ship_lessons.h"

#include <algorithm>

#include "features/air_ships/ui/paid_island_air_ships_system.h"
#include "features/air_ships/views/air_ship_service_adapter.h"
#include "features/air_ships/views/air_ship_view.h"
#include "features/air_ships/views/paid_island_level_object_view.h"
#include "map/areas/area.h"

namespace game {

LevelObjectView* AirShipLessons::FirstAirShip() const {
    return _airShips.AirShipViews.empty() ? nullptr : _airShips.AirShipViews.front().Get();
}

LevelObjectView* AirShipLessons::FirstPurchasedIsland() const {
    const auto& islands = _airShips.PaidIslandViews;
    auto found = std::ranges::find_if(islands, [](const auto& island) { return island->Area().IsUnlocked(); });
    return found == islands.end() ? nullptr : found->Get();
}

std::optional<ShipState> AirShipLessons::StateOfAirShip(std::string_view areaId) const {
    const auto& views = _airShips.AirShipViews;
    auto found = std::ranges::find_if(views, [areaId](const auto& view) { return view->Id() == areaId; });
    return found == views.end() ? std::nullopt : std::optional((*found)->State());
}

void AirShipLessons::SetInputLock(bool isLocked) { isLocked ? _system.LockInput() : _system.UnlockInput(); }

}  // namespace game
