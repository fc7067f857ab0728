#include "features/manufacturing/ui/new_products_window.h"

#include <vector>

#include "features/manufacturing/ui/new_goods_available_popup_view_model.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "map/levels/map_level_service.h"
#include "save/config/entities/character_configs.h"
#include "save/config/i_config_manager.h"
#include "save/constants.h"
#include "ui/sequence/ui_service.h"

namespace game {

NewProductsWindow::NewProductsWindow(IEventRouter& events, IConfigManager& configs, MapLevelService& levels,
                                     engine::Lazy<UIService> ui)
    : _configs(configs), _levels(levels), _ui(ui) {
    events.Get<PlayerLevelChangedEvent>().Subscribe([this](int level) { Announce(level); }).AddTo(_subscriptions);
}

void NewProductsWindow::Announce(int level) {
    if (_levels.GetLevelType() != MapLevelType::Main) return;
    std::vector<const EntityWithId*> orders;
    for (const ProductConfig* order : _configs.Get<ProductConfig>()) {
        if (order->MinPlayerLevel == level) orders.push_back(order);
    }
    if (orders.empty()) return;
    _ui->ShowWindow<NewGoodsAvailablePopupViewModel>([orders](auto& window) { window.Init(orders); },
                                                     Constants::UI::kOpening)
        ->Subject = _ui->ThisMap();
}

}  // namespace game
