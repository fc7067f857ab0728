/*
 * Declares the popup that answers a tap on a zoo building. It holds references to both services,
 * so they must outlive it, and they cannot be swapped after construction.
 */
#pragma once

#include "simulation/entities/entity_ptr.h"
#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

class IShopWindows;
class ZooBuildingService;

class ZooBuildingPopupUI final : public EntityPopupUI {
public:
    ZooBuildingPopupUI(ZooBuildingService& buildings, IShopWindows& shops) : _buildings(buildings), _shops(shops) {}

private:
    void OnShow(const EntityPtr& building) override;
    void ShowPrice(const EntityPtr& building);

    ZooBuildingService& _buildings;
    IShopWindows& _shops;
};

}  // namespace game
