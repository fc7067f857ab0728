#pragma once

namespace game {

// Through the input queue, or past it, as a window does that sends the player on.
enum class ShopOpening { Queued, Direct };

// The ways into the stall and the gem jar. On a map without a stall a toast says that coins are short.
class IShopWindows {
public:
    virtual ~IShopWindows() = default;

    virtual void ShowResourcesShop() = 0;
    virtual void ShowCoinShop(ShopOpening opening = ShopOpening::Queued) = 0;
    virtual void ShowSpecialTab() = 0;
    virtual void ShowGemShop(bool isNotEnoughCurrency, ShopOpening opening = ShopOpening::Queued) = 0;
};

}  // namespace game
