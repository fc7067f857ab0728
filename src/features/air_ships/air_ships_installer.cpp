#include "features/air_ships/air_ships_installer.h"

#include "engine/container/container.h"
#include "features/air_ships/i_air_ship_lessons.h"
#include "features/harbor/i_air_ship_service_adapter.h"

namespace game {

void InstallAirShips(engine::Container& container) {
    container.Bind<NoAirShips>().As<IAirShipServiceAdapter>();
    container.Bind<NoAirShipLessons>().As<IAirShipLessons>();
}

}  // namespace game
