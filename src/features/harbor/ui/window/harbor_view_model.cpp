/*
 * Switches the harbor's window between ships and stock, and marks the span of one opening.
 * UpdateData starts that span with a fresh cancel source, and OnBeforeClose ends it, so that
 * delayed ship animations stop waiting. Leaving a tab also closes the panel that belongs to it.
 */
#include "features/harbor/ui/window/harbor_view_model.h"

#include "engine/scene/define_component.h"
#include "features/harbor/harbor_service.h"
#include "features/harbor/ui/inventory/inventory_view_model.h"
#include "features/harbor/ui/window/harbor_help_view_model.h"
#include "features/harbor/ui/window/harbor_order_panel_view_model.h"
#include "features/harbor/ui/window/harbor_window_services.h"
#include "ui/widgets/tab_animator.h"
#include "ui/widgets/tab_group.h"

DEFINE_COMPONENT(game::HarborViewModel)

namespace game {

using namespace engine;

void HarborViewModel::UpdateData() {
    // The source of the previous opening was cancelled on closing; its token would end a delay at
    // once.
    _opening = std::make_unique<CancelSource>();
    IsLocked = false;
    InventoryView->Init();
    SelectOrders();
}

void HarborViewModel::SelectOrders() {
    _tabs->SelectTab(0);
    InventoryView->CloseItemHelpPanel();
    OrderPanel->UpdateShips();
}

void HarborViewModel::SelectInventory() {
    _tabs->SelectTab(1);
    OrderPanel->DisableCargoPanel();
}

Task<> HarborViewModel::ShopHelp() { return OpenHarborHelp(_services->Windows, HarborPanels::Main); }
Task<> HarborViewModel::ShowShipHelp() { return OpenHarborHelp(_services->Windows, HarborPanels::Ship); }
Task<> HarborViewModel::ShowCargoHelp() { return OpenHarborHelp(_services->Windows, HarborPanels::Cargo); }

void HarborViewModel::OnBeforeClose() {
    OrderPanel->DisableCargoPanel();
    IsLocked = true;
    // Null if UpdateData has not run yet.
    if (_opening) _opening->Cancel();
    _services->Harbor.UpdateViews();
}

}  // namespace game
