/*
 * Lets tutorials reach the buoys through the harbor's entity view, and the ship rows through the
 * order panel of the harbor's window.
 */
#include "features/harbor/ui/harbor_lessons.h"

#include "features/harbor/ui/window/harbor_order_panel_view_model.h"
#include "features/harbor/ui/window/harbor_ship_view_model.h"
#include "features/harbor/ui/window/harbor_view_model.h"
#include "features/harbor/views/harbor_view_visual.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

using namespace engine;

void HarborLessons::ShowBuoyMasks(GameEntity& harbor, bool areShown) {
    // An entity without a view, or with another kind of visual, is quietly ignored.
    auto* visual = harbor.View ? dynamic_cast<HarborViewVisual*>(harbor.View->Visual.Get()) : nullptr;
    if (!visual) return;
    for (const auto& buoy : visual->SpawnedBuoys) buoy->SetMaskState(areShown);
}

HarborOrderPanelViewModel& HarborLessons::OrderPanel() const {
    return *_windows->InstanceOf<HarborViewModel>().OrderPanel;
}

int HarborLessons::ShipViewCount() const { return static_cast<int>(OrderPanel().SpawnedShips.size()); }

bool HarborLessons::UpdateShipView(int shipIndex) {
    // An index outside the panel's rows throws; only an empty row gives false. The update is not
    // awaited, so true does not mean that it has finished.
    const auto& row = OrderPanel().SpawnedShips.at(shipIndex);
    if (row) row->UpdateVisual().Forget();
    return static_cast<bool>(row);
}

}  // namespace game
