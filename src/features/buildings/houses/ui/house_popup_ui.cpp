/*
 * Chooses what happens when a house's popup is shown. OnShow tests the house's conditions in a
 * fixed order and acts on the first that fits: goods to collect, missing parts, a working house, a
 * running build timer, and otherwise the offer of a worker.
 */
#include "features/buildings/houses/ui/house_popup_ui.h"

#include "controllers/i_entity_controller.h"
#include "engine/time/time_span.h"
#include "features/buildings/houses/ui/house_view_ui.h"
#include "features/buildings/houses/ui/windows/house_info_popups.h"
#include "features/buildings/workers/i_worker_assignment_service.h"
#include "features/manufacturing/i_house_manufacturing.h"
#include "save/config/entities/building_configs.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/panels/assign_worker_bubble_on_tap_view_model.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

void HousePopupUI::OnShow(const EntityPtr& house) {
    // Finished goods come before the production window. When AutoCollectManufacturing returns
    // false, an active house goes on to that window instead.
    if (!house->Get<ManufacturingComponent>().CompletedGoods.empty() && _manufacturing.AutoCollectManufacturing()) {
        HideAfter(&IEntityController::CollectManufacturingGoods);
    } else if (!house->Get<HouseComponent>().IsBuilt) {
        // IsBuilt says that all parts are in, and not that the house is active: after the parts it
        // still needs a worker and its build time.
        _ui.ShowWindow<HouseInfoPopupViewModel>([house](auto& window) { window.Init(*house); });
        Hide();
    } else if (house->IsActive) {
        _manufacturing.OpenWindow(house);
        Hide();
    } else if (house->Get<IUpdatableEntity>().IsActive) {
        CompleteTimer();
    } else {
        OfferWorker(house);
    }
}

void HousePopupUI::OfferWorker(const EntityPtr& house) {
    auto& panel = ShowPanel<AssignWorkerBubbleOnTapViewModel>(Services().Settings.AssignWorkerBubbleOnTapTemplate,
                                                              BubblesOf<HouseViewUI>().OnTapAssignWorker);
    const auto buildTime = TimeSpan::FromSeconds(house->ConfigAs<HouseConfig>().BuildTime);
    panel.Title = house->Config->Name;
    panel.OfferWorker();
    // The work hasn't begun, so both halves of the pair are the full build time.
    panel.Time.SetAndNotify({buildTime, buildTime});
    panel.Init();
    // The popup hides itself before or along with the action, so the offer can't stay open over a
    // house that is already being built.
    panel.AssignButtonClicked.Add(*this, [this] { HideAfter(&IEntityController::ActivateEntity); });
    // The press comes after OfferWorker has returned, so the handler keeps its own copy of the
    // house pointer and not the reference.
    panel.AssignSuperButtonClicked.Add(
        *this, [this, house] { HideAfter([this, house] { return _workers.AssignSuperWorker(house); }); });
}

}  // namespace game
