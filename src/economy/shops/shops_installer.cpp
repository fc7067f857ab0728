#include "economy/shops/shops_installer.h"

#include "economy/shops/i_resources_shop_presence.h"
#include "engine/container/container.h"

namespace game {

void InstallShops(engine::Container& container) {
    container.Bind<NoResourcesShopPresence>().As<IResourcesShopPresence>();
}

}  // namespace game
