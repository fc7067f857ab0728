#include "features/air_ships/air_ship_initializer.h"

#include "features/air_ships/air_ship_service.h"
#include "features/air_ships/views/air_ship_service_adapter.h"
#include "map/areas/area.h"
#include "map/view/areas/level_area_view.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

Task<> AirShipInitializer::Init() {
    _saved.Data.GetOrCreate();
    _airShips.UpdateRewardsByLevel();
    _airShips.UpdateData();
    for (const auto& area : _state.Areas) {
        if (area->AreaView) area->AreaView->UpdateLevelViewObjects();
    }
    return DoneTask();
}

Task<> AirShipInitializer::Release() {
    _views.Clear();
    return DoneTask();
}

}  // namespace game
