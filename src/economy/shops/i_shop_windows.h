#pragma once

#include <string>

namespace game {

// Queued opens the shop through the input queue. Direct is for a window that sends the player to the shop.
enum class ShopOpening { Queued, Direct };

// Opens the stall and the gem jar.
class IShopWindows {
public:
    virtual ~IShopWindows() = default;

    virtual void ShowResourcesShop() = 0;
    virtual void ShowFirstTab() = 0;
    // On a map without coins for sale, a toast tells the player that he has too few.
    virtual void ShowCoinShop(ShopOpening opening = ShopOpening::Queued) = 0;
    virtual void ShowSpecialTab() = 0;
    // Opens the tab that sells it, and scrolls to its card. With isToTake, a hand points at the button.
    virtual void ShowWare(const std::string& itemId, bool isToTake) = 0;
    virtual void ShowGemShop(bool isNotEnoughCurrency, ShopOpening opening = ShopOpening::Queued) = 0;
};

}  // namespace game
