/*
 * Fills the popup for a paid stock refresh with the icon and price that the shop window shows at
 * that moment, and hands the player's consent back to that window.
 */
#include "economy/shops/ui/resources_shop_popups.h"

#include "economy/shops/ui/resources_shop_popup_view_model.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::ResourcesShopConfirmRefreshPopupViewModel)
DEFINE_COMPONENT(game::ResourcesShopCommonItemInfoPopupViewModel)

namespace game {

using namespace engine;

void ResourcesShopConfirmRefreshPopupViewModel::Init(ResourcesShopPopupViewModel& shopWindow) {
    _shopWindow = shopWindow;
    CurrencyIcon = shopWindow.RefreshCurrencyIcon;
    CurrencyValue = shopWindow.RefreshCurrencyValue;
}

void ResourcesShopConfirmRefreshPopupViewModel::RefreshButtonClick() {
    // Without this, a click during closing would pay again.
    if (IsClosing) return;
    Close();
    if (_shopWindow) _shopWindow->PayForRefresh();
}

}  // namespace game
