/*
 * Copies a paid area's island and its purchase airship from templates, as children of the area
 * view's object, and enters each in two lists: the level object views of the game state and the
 * airship feature's own list. The island's template is chosen by the area's config id, while all
 * airships share one. Only the airship can be taken back here.
 */
#include "map/view/areas/area_air_ships.h"

#include "features/air_ships/views/air_ship_service_adapter.h"
#include "features/air_ships/views/paid_area_view.h"
#include "features/air_ships/views/paid_island_level_object_view.h"
#include "map/areas/area.h"
#include "map/view/areas/air_ships_settings.h"
#include "map/view/areas/level_area_view.h"
#include "save/config/world/map_configs.h"
#include "simulation/game_state.h"

namespace game {

PaidIslandLevelObjectView& AreaAirShips::CreateIsland(LevelAreaView& areaView) {
    const engine::TemplateRef& source = _settings.GetLevelObjectData(areaView.Area().Config->Id).Template;
    auto& island = source->CopyAs<PaidIslandLevelObjectView>({.Parent = &areaView.Owner(), .Injector = &_container});
    island.Init(areaView.Area());
    _gameState.LevelObjectViews.emplace_back(island);
    _airShips.PaidIslandViews.emplace_back(island);
    return island;
}

PaidAreaView& AreaAirShips::CreatePurchaseAirShip(LevelAreaView& areaView) {
    const engine::TemplateRef& source = _settings.PurchaseAirShipTemplate;
    auto& airShip = source->CopyAs<PaidAreaView>({.Parent = &areaView.Owner(), .Injector = &_container});
    airShip.Init(areaView.Area(), _airShips);
    _gameState.LevelObjectViews.emplace_back(airShip);
    _airShips.PurchaseViews.emplace_back(airShip);
    return airShip;
}

void AreaAirShips::RemovePurchaseAirShip(PaidAreaView& airShip) {
    auto isThis = [&airShip](const auto& view) { return view.Get() == &airShip; };
    // Both lists must let go of the view before its object is destroyed, or they would keep an
    // entry for a dead airship.
    std::erase_if(_gameState.LevelObjectViews, isThis);
    std::erase_if(_airShips.PurchaseViews, isThis);
    airShip.Owner().Destroy();
}

}  // namespace game
