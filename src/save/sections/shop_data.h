/*
 * Stores the state of the two halves of the shop, resources and purchases, in one section. Each
 * half has its own list of items with amounts and its own times.
 */
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/time/date_time.h"
#include "save/store/section_provider.h"

namespace game {

struct ResourcesShopItemData {
    std::string Id;
    int Amount = 0;
    std::string EntityId;
    RECORD(ResourcesShopItemData, Id, Amount, EntityId)
};

struct ResourcesShopData {
    engine::DateTime LastRefreshTime;
    std::vector<ResourcesShopItemData> Items;
    bool IsRefreshedAtFirstView = false;
    RECORD(ResourcesShopData, LastRefreshTime, Items, IsRefreshedAtFirstView)
};

struct PurchasesShopItemData {
    std::string Id;
    int Amount = 0;
    engine::DateTime DisplayStartTime;
    engine::DateTime CooldownStartTime;
    RECORD(PurchasesShopItemData, Id, Amount, DisplayStartTime, CooldownStartTime)
};

struct PurchasesShopData {
    std::vector<PurchasesShopItemData> Items;
    RECORD(PurchasesShopData, Items)
};

struct ShopData {
    // Optional, so a half that was never made differs from one with an empty list. The type is
    // qualified because the member bears the same name.
    std::optional<game::ResourcesShopData> ResourcesShopData;
    std::optional<game::PurchasesShopData> PurchasesShopData;
    RECORD(ShopData, ResourcesShopData, PurchasesShopData)
};

class ShopDataProvider : public SectionProvider<ShopData, "Shop"> {};

}  // namespace game
