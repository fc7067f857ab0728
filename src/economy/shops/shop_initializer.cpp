#include "economy/shops/shop_initializer.h"

#include "economy/shops/purchases_shop_service.h"
#include "economy/shops/resources_shop_service.h"
#include "save/sections/shop_data.h"

namespace game {

using namespace engine;

Task<> ShopInitializer::Init() {
    ShopData& data = _section.Data.GetOrCreate();
    if (!data.ResourcesShopData) data.ResourcesShopData.emplace();
    if (!data.PurchasesShopData) data.PurchasesShopData.emplace();
    _resources.Initialize();
    _purchases.Initialize();
    co_return;
}

Task<> ShopInitializer::Release() {
    _resources.RewardObject = nullptr;
    co_return;
}

}  // namespace game
