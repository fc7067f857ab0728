#pragma once

#include "startup/base_init_service.h"

namespace game {

class PurchasesShopService;
class ResourcesShopService;
class ShopDataProvider;

class ShopInitializer final : public BaseInitService {
public:
    ShopInitializer(ApplicationEntry& entry, ShopDataProvider& section, ResourcesShopService& resources,
                    PurchasesShopService& purchases)
        : BaseInitService(entry), _section(section), _resources(resources), _purchases(purchases) {}

    engine::Task<> Init() override;
    engine::Task<> Release() override;

private:
    ShopDataProvider& _section;
    ResourcesShopService& _resources;
    PurchasesShopService& _purchases;
};

}  // namespace game
