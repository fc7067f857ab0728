/*
 * Registers the energy shop in the container: the shared context, the service under its three
 * interfaces, the timed update system and the windows. The two routes lead to methods of
 * EnergyWindows, so that class is bound here too.
 */
#include "economy/energy_shop/energy_shop_installer.h"

#include "controllers/ui_routes.h"
#include "economy/energy_shop/bonus_energy_update_system.h"
#include "economy/energy_shop/energy_shop_service.h"
#include "economy/energy_shop/ui/energy_windows.h"
#include "framework/routes/bind_route.h"
#include "simulation/systems/bind_system.h"

namespace game {

using namespace engine;

void InstallEnergyShop(Container& container) {
    container.Bind<EnergyShopContext>();
    container.Bind<EnergyShopService>().As<IEnergyShopService, IEnergyShopLessons, IDisposable>();
    BindSystem<BonusEnergyUpdateSystem>(container);

    container.Bind<EnergyWindows>();
    BindRoute(container, ui_routes::kOpenEnergyWindow, &EnergyWindows::OpenEnergyWindow);
    BindRoute(container, ui_routes::kOpenEnergyLotteryWindow, &EnergyWindows::OpenEnergyLotteryWindow);
}

}  // namespace game
