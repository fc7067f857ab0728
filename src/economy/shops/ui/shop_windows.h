/*
 * Turns requests for shop windows into calls to the UI. The class keeps no state besides its
 * injected services, and its Show methods start the opening without waiting for the result.
 */
#pragma once

#include <functional>

#include "economy/shops/i_shop_windows.h"
#include "engine/container/injected.h"
#include "engine/tasks/task.h"

namespace game {

class IToasts;
class IUiManager;
class ResourcesShopService;
class UIService;

class ShopWindows final : public IShopWindows {
public:
    ShopWindows(engine::Lazy<ResourcesShopService> shop, engine::Lazy<UIService> ui, engine::Lazy<IUiManager> windows,
                engine::Lazy<IToasts> toasts)
        : _shop(shop), _ui(ui), _windows(windows), _toasts(toasts) {}

    void ShowResourcesShop() override;
    void ShowFirstTab() override;
    void ShowCoinShop(ShopOpening opening) override;
    void ShowSpecialTab() override;
    void ShowWare(const std::string& itemId, bool isToTake) override;
    void ShowGemShop(bool isNotEnoughCurrency, ShopOpening opening) override;

private:
    bool HasStall() const;
    // The body is in the .cpp, so a new member that calls this has to be defined there too.
    template <class Window>
    engine::Task<> Open(ShopOpening opening, std::function<void(Window&)> fill);

    engine::Lazy<ResourcesShopService> _shop;
    engine::Lazy<UIService> _ui;
    engine::Lazy<IUiManager> _windows;
    engine::Lazy<IToasts> _toasts;
};

}  // namespace game
