#pragma once

#include "economy/shops/resources_shop_service.h"
#include "simulation/systems/simulation_system.h"

namespace game {

// Renews the stock when its time has come.
class ShopSystem final : public ElapsedTimeSystem<> {
public:
    explicit ShopSystem(ResourcesShopService& shop) : _shop(shop) {}

    void DoUpdate(float) override { _shop.RefreshItems(true, false); }

private:
    ResourcesShopService& _shop;
};

}  // namespace game
