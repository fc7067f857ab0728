#pragma once

#include <string>

namespace game {

// Through the input queue, or past it, as a window does that sends the player on.
enum class ShopOpening { Queued, Direct };

// The ways into the stall and the gem jar.
class IShopWindows {
public:
    virtual ~IShopWindows() = default;

    virtual void ShowResourcesShop() = 0;
    virtual void ShowFirstTab() = 0;
    // On a map where nobody sells coins a toast says that they are short.
    virtual void ShowCoinShop(ShopOpening opening = ShopOpening::Queued) = 0;
    virtual void ShowSpecialTab() = 0;
    // The tab that sells it, scrolled to its card; with a hand on its button if he should take it.
    virtual void ShowWare(const std::string& itemId, bool isToTake) = 0;
    virtual void ShowGemShop(bool isNotEnoughCurrency, ShopOpening opening = ShopOpening::Queued) = 0;
};

}  // namespace game
