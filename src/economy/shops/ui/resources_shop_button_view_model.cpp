#include "economy/shops/ui/resources_shop_button_view_model.h"

#include "economy/shops/i_shop_windows.h"
#include "economy/shops/resources_shop_service.h"
#include "engine/scene/define_component.h"
#include "ui/hud/panels/panel_state_controller.h"

DEFINE_COMPONENT(game::ResourcesShopButtonViewModel)

namespace game {

using namespace engine;

void ResourcesShopButtonViewModel::Construct(ResourcesShopService& shop, IShopWindows& windows) {
    _shop = &shop;
    _windows = &windows;
    // Listens even while it is hidden, because the badges of other maps need it.
    shop.ItemBought.Add(*this, [this](const std::string&) { Init(); });
    shop.ItemsUpdated.Add(*this, [this] {
        Init();
        ItemsUpdated();
    });
}

void ResourcesShopButtonViewModel::Init() { IsWithMarker = _shop->GetFreeItem() != nullptr; }

bool ResourcesShopButtonViewModel::IsActiveForMap(const std::string& levelId) const {
    return _panelStateController->IsActiveForMap(levelId);
}

void ResourcesShopButtonViewModel::ResourcesShopButtonClick() { _windows->ShowResourcesShop(); }

}  // namespace game
