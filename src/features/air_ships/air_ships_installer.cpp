#include "features/air_ships/air_ships_installer.h"

#include "engine/container/container.h"
#include "features/air_ships/air_ship_initializer.h"
#include "features/air_ships/air_ship_service.h"
#include "features/air_ships/commands/air_ship_commands.h"
#include "features/air_ships/ui/air_ship_lessons.h"
#include "features/air_ships/ui/paid_island_air_ships_system.h"
#include "features/air_ships/views/air_ship_service_adapter.h"
#include "framework/commands/bind_handler.h"
#include "simulation/systems/bind_system.h"
#include "startup/bind_init_service.h"

namespace game {

using namespace engine;

void InstallAirShips(Container& container) {
    container.Bind<AirShipService>().As<IConfigRequester>();
    container.Bind<AirShipServiceAdapter>();
    container.Bind<AirShipLessons>().As<IAirShipLessons>();
    BindInitService<AirShipInitializer>(container);
    BindSystem<PaidIslandAirShipsSystem>(container);
    BindHandler<OpenAirShipCommandHandler>(container);
    BindHandler<FinishAirShipCommandHandler>(container);
    BindHandler<UseAirShipCommandHandler>(container);
}

}  // namespace game
