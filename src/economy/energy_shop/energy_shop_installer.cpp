#include "economy/energy_shop/energy_shop_installer.h"

#include "controllers/ui_routes.h"
#include "economy/energy_shop/i_energy_shop_lessons.h"
#include "economy/energy_shop/i_energy_shop_service.h"
#include "economy/energy_shop/ui/energy_windows.h"
#include "engine/container/container.h"
#include "framework/routes/bind_route.h"

namespace game {

void InstallEnergyShop(engine::Container& container) {
    container.Bind<NoEnergyShop>().As<IEnergyShopService>();
    container.Bind<EnergyWindows>();
    BindRoute(container, ui_routes::kOpenEnergyWindow, &EnergyWindows::OpenEnergyWindow);
    BindRoute(container, ui_routes::kOpenEnergyLotteryWindow, &EnergyWindows::OpenEnergyLotteryWindow);
    container.Bind<NoEnergyShopLessons>().As<IEnergyShopLessons>();
}

}  // namespace game
