/*
 * Declares the popup of an aviary, which keeps references to two window services that must outlive
 * it.
 */
#pragma once

#include "simulation/entities/entity_ptr.h"
#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

class IPurchaseWindows;
class ZooWindows;

class AviaryPopupUI final : public EntityPopupUI {
public:
    AviaryPopupUI(ZooWindows& windows, IPurchaseWindows& purchases) : _windows(windows), _purchases(purchases) {}

private:
    void OnShow(const EntityPtr& entity) override;
    // Leaves the popup open; the bubble's callback hides it after the repair.
    void ShowRepairBubble(const EntityPtr& aviary);

    ZooWindows& _windows;
    IPurchaseWindows& _purchases;
};

}  // namespace game
