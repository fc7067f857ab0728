/*
 * Sends a player who is short of gems either to a bubble or to the gem shop, depending on whether
 * the HUD's Hard button can be used at the moment.
 */
#include "ui/hud/currencies/shop_helper_view_model.h"

#include "economy/shops/i_shop_windows.h"
#include "engine/scene/define_component.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_provider.h"
#include "save/constants.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/panels/game_ui_panels_controller.h"
#include "ui/hud/panels/panel_state_controller.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"

DEFINE_COMPONENT(game::ShopHelperViewModel)

namespace game {

using namespace engine;

void ShopHelperViewModel::Construct(IShopWindows& shops, IEventProvider& events) {
    _shops = &shops;
    _events = &events;
}

void ShopHelperViewModel::ShowCurrencyShop(std::string_view currencyId) {
    if (currencyId != Constants::kHardCurrencyId) return;
    // With the button not interactable, the bubble is the whole answer: no event is raised and no
    // shop opens.
    if (!gameUI->PanelsController().IsButtonInteractable(ButtonType::Hard))
        return gameUI->InfoBubblesManager().ShowNotEnoughResourcesBubble(currencyId, false);
    // Raised only on the way to the shop, and before it opens.
    _events->Trigger<NotEnoughResourcesEvent>(std::string(currencyId));
    _shops->ShowGemShop(true, ShopOpening::Direct);
}

}  // namespace game
