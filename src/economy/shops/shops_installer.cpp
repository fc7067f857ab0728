#include "economy/shops/shops_installer.h"

#include "economy/shops/lottery_shop_service.h"
#include "economy/shops/purchases_shop_service.h"
#include "economy/shops/shop_initializer.h"
#include "economy/shops/shop_stock_generator.h"
#include "economy/shops/shop_system.h"
#include "economy/shops/ui/resources_shop_button_view_model.h"
#include "economy/shops/ui/shop_item_info_windows.h"
#include "economy/shops/ui/shop_windows.h"
#include "engine/host/bind.h"
#include "simulation/systems/bind_system.h"
#include "startup/bind_init_service.h"

namespace game {

using namespace engine;

void InstallShops(Container& container) {
    container.Bind<ShopStockGenerator>();
    container.Bind<ResourcesShopService>();
    container.Bind<PurchasesShopService>();
    container.Bind<LotteryShopService>();
    BindSystem<ShopSystem>(container);
    BindInitService<ShopInitializer>(container);

    container.Bind<ShopItemInfoWindows>();
    container.Bind<ShopWindows>().As<IShopWindows>();
    BindInScene<ResourcesShopButtonViewModel>(container).As<IResourcesShopPresence>();
}

}  // namespace game
