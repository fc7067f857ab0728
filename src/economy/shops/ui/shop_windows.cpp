/*
 * Opens the stall and the purchases window on request. A request becomes a fill function that sets
 * the window up, and Open runs it either through the UI service or right after the window is
 * created. Some requests are dropped when the shop has no tabs, and one for coins that aren't sold
 * gives a toast instead.
 */
#include "economy/shops/ui/shop_windows.h"

#include "economy/shops/resources_shop_service.h"
#include "economy/shops/ui/purchases_shop_popup_view_model.h"
#include "economy/shops/ui/resources_shop_popup_view_model.h"
#include "save/constants.h"
#include "ui/hud/toasts/i_toasts.h"
#include "ui/sequence/ui_service.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

using namespace engine;

// Both parameters are taken by value, since a coroutine must own what it uses after a wait. In
// direct mode, a null window means that fill is not run.
template <class Window>
Task<> ShopWindows::Open(ShopOpening opening, std::function<void(Window&)> fill) {
    if (opening == ShopOpening::Queued) {
        _ui->ShowWindow<Window>(std::move(fill));
    } else if (Ref<Window> window = co_await _windows->ShowInstanceAsync<Window>()) {
        fill(*window);
    }
}

bool ShopWindows::HasStall() const { return !_shop->GetTabsConfigs().empty(); }

void ShopWindows::ShowResourcesShop() {
    if (HasStall())
        Open<ResourcesShopPopupViewModel>(ShopOpening::Queued, [](auto& stall) { stall.Init(false); }).Forget();
}

void ShopWindows::ShowFirstTab() {
    if (HasStall())
        Open<ResourcesShopPopupViewModel>(ShopOpening::Queued, [](auto& stall) { stall.Init(true); }).Forget();
}

void ShopWindows::ShowCoinShop(ShopOpening opening) {
    // Checks for the soft currency itself, because having tabs doesn't mean that it is sold.
    if (!_shop->Sells(Constants::kSoftCurrencyId))
        return _toasts->ShowNotEnoughResourcesBubble(Constants::kSoftCurrencyId, false);
    Open<ResourcesShopPopupViewModel>(opening, [](auto& stall) { stall.Init(true); }).Forget();
}

void ShopWindows::ShowSpecialTab() {
    if (!HasStall()) return;
    auto fill = [](ResourcesShopPopupViewModel& stall) {
        stall.Init(false);
        stall.SelectSpecialTab();
    };
    Open<ResourcesShopPopupViewModel>(ShopOpening::Direct, fill).Forget();
}

void ShopWindows::ShowWare(const std::string& itemId, bool isToTake) {
    // itemId is captured as a copy, since the window may appear after the caller's string is gone.
    auto fill = [itemId, isToTake](ResourcesShopPopupViewModel& stall) {
        stall.Init(false);
        stall.SelectWare(itemId, isToTake);
    };
    Open<ResourcesShopPopupViewModel>(ShopOpening::Direct, fill).Forget();
}

void ShopWindows::ShowGemShop(bool isNotEnoughCurrency, ShopOpening opening) {
    auto fill = [isNotEnoughCurrency](PurchasesShopPopupViewModel& jar) {
        // Set before Init, which can then already read it.
        jar.IsNotEnoughCurrency = isNotEnoughCurrency;
        jar.Init();
    };
    Open<PurchasesShopPopupViewModel>(opening, fill).Forget();
}

}  // namespace game
