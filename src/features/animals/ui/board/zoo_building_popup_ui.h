#pragma once

#include "engine/container/injected.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

class IToasts;
class IShopWindows;
class ZooBuildingService;

class ZooBuildingPopupUI final : public EntityPopupUI {
public:
    ZooBuildingPopupUI(ZooBuildingService& buildings, IShopWindows& shops, engine::Lazy<IToasts> toasts)
        : _buildings(buildings), _shops(shops), _toasts(toasts) {}

private:
    void OnShow(const EntityPtr& building) override;
    void ShowPrice(const EntityPtr& building);

    ZooBuildingService& _buildings;
    IShopWindows& _shops;
    engine::Lazy<IToasts> _toasts;
};

}  // namespace game
