/*
 * Turns a rise in the player's level into a popup of the orders that it opens. The level event
 * passes the level to News as text, and the teller registered for the same kind turns it back into
 * a number and calls Announce. Announce returns the action that shows the window, or null when
 * there is nothing to show.
 */
#include "features/manufacturing/ui/new_products_window.h"

#include <string>
#include <vector>

#include "features/manufacturing/ui/new_goods_available_popup_view_model.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "map/levels/map_level_service.h"
#include "save/config/entities/character_configs.h"
#include "save/config/i_config_manager.h"
#include "save/constants.h"
#include "ui/sequence/news.h"
#include "ui/sequence/ui_service.h"

namespace game {

NewProductsWindow::NewProductsWindow(IEventRouter& events, IConfigManager& configs, MapLevelService& levels,
                                     UIService& ui, News& news)
    : _configs(configs), _ui(ui) {
    // The teller captures this object, which must therefore live for as long as News may call it.
    news.TellBy(NewsKind::Products, [this](const std::string& level) { return Announce(std::stoi(level)); });
    events.Get<PlayerLevelChangedEvent>()
        .Subscribe([&levels, &news](int level) {
            // Level 7 travels as "7". Levels gained while another type of map is loaded aren't
            // told.
            if (levels.GetLevelType() == MapLevelType::Main) news.Tell(NewsKind::Products, std::to_string(level));
        })
        .AddTo(_subscriptions);
}

GameActionPtr NewProductsWindow::Announce(int level) {
    std::vector<const EntityWithId*> orders;
    for (const ProductConfig* order : _configs.Get<ProductConfig>()) {
        // Only an exact match counts: at level 7, orders for level 6 or 8 are left out.
        if (order->MinPlayerLevel == level) orders.push_back(order);
    }
    if (orders.empty()) return nullptr;
    // The list is captured by copy, because the local one is gone when the window is set up later.
    return _ui.ShowWindow<NewGoodsAvailablePopupViewModel>([orders](auto& window) { window.Init(orders); },
                                                           Constants::UI::kOpening);
}

}  // namespace game
